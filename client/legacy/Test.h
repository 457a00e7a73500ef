#pragma once

#include "engine/prelude.h"

/// A scene of the developers that tries out updates, scripts and figures without the rest of the game's start.
class Test : public Component {
public:
    Ref<Sprite> sp1;
    Ref<Image> texture;

    /// A script calls the client.
    void InstanceTest();
    /// A script puts a template from a package below this node.
    void TestLuaPrefab();
    void TestHeroFigures();

    // Empty, to be replaced by the scripts below.
    void UpdateSprite();
    void UpdateTexture();

    void TestLuaEnv();
    void TestLuaChangeSprite();
    void TestLuaChangeTexture();
    /// Gives words to kinds of effects and attributes that the client does not know.
    void UpdateSkill();

    void OnStart() override;
};
