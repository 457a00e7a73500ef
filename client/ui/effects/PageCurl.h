#pragma once

#include "engine/prelude.h"

class MeshView;

/// A picture that turns over like a page: it is wound around a cone whose angle a template's animation changes.
class PageCurl : public Component {
public:
    PageCurl();

    /// Its own node's, when the template names no other. One without vertices becomes a page as large as the screen,
    /// with its spine on the node.
    Ref<MeshView> meshRender;
    Ref<List<Vector3>> baseVertices = NewList();  // the flat page
    float Y = -1280;
    Vector3 apex;
    float theta = 0;  // the cone's angle; 0 is a flat page
    float rho = 0;    // how far the page turned about its spine, in degrees
    bool ifUpdate = false;

    void Init();
    void Create(Ref<Picture> picture);
    Vector3 curlTurn(Vector3 point);
    void renderMesh();

    void OnCreate() override;
    void OnLateFrame() override;
};
