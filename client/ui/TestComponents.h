#pragma once

#include "engine/engine.h"

// What developers put on the nodes of their test scenes.

/// Something that scripts can call.
class TestInstance : public Object {
public:
    static Ref<TestInstance> instance();

    void CallData();
};

/// Holds a label.
class Test2D : public Component {
public:
    Ref<Label> txt;
};

/// Changes a sprite.
class TestCs : public Component {
public:
    Ref<Sprite> sp;

    void OnStart() override;
};

/// Moves a node to where something was touched.
class TestPosition : public Component {
public:
    Ref<Node> goObjWorld;
    Vector3 hitPoint;

    void OnFrame() override;
};

/// Shows another picture at another place in every frame.
class Animation2DTest : public Component {
public:
    Ref<List<Ref<Picture>>> animations = New<List<Ref<Picture>>>();
    Ref<Image> render;

    void OnFrame() override;
};

/// Makes all monsters.
class TestAnimation : public Component {
public:
    void OnStart() override;
};
