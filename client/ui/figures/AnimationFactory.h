#pragma once

#include "engine/prelude.h"

/// Makes the figures of the scenes, ready to change their states.
class AnimationFactory : public Object {
public:
    /// With another picture; none when there is no such picture.
    static Ref<Node> GetAnimationModel(std::string path, std::string material);
    static Ref<Node> GetMonsterAnimationModel(int type);
    static Ref<Node> GetRoleAnimationModel(int roleId);
    /// Turned towards the player, on the layer of its parent.
    static Ref<Node> CreateMonster(int type, Ref<Node> parent, Vector3 scale, Vector3 position);
};
