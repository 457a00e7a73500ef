#pragma once

#include "engine/prelude.h"

class MeshView;
class ViewCamera;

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
    Ref<ViewCamera> worldCamare;  // the screen is seen straight from the front, whatever this one does
    Vector3 hitPoint;

    void OnFrame() override;
};

/// Keeps one vertex of a mesh at a place.
class TestMeshEditer : public Component {
public:
    Ref<MeshView> mesh;
    int index = 0;
    Vector3 pos;

    void OnFrame() override;
};

/// Shows another picture at another place in every frame.
class Animation2DTest : public Component {
public:
    RefList<Picture> animations = NewList();
    Ref<Image> render;

    void OnFrame() override;
};

/// Makes all monsters.
class TestAnimation : public Component {
public:
    void OnStart() override;
};
