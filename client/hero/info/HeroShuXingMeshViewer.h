#pragma once

#include "engine/prelude.h"

class MeshView;
class StaticHeroVo;

/// The radar chart of a hero's six strengths, clockwise from the left. The template scales it to its size.
class TEMPLATE("UI/HeroPanel/HeroShuXingMeshViewer") HeroShuXingMeshViewer : public Component {
public:
    CHILD Ref<MeshView> mesh;
    Ref<Picture> fill;
    Ref<List<Vector3>> originPos = NewList();  // the vertices that `Create` found
    Ref<StaticHeroVo> staticHeroVo;

    void Create(Ref<StaticHeroVo> row);
    void ShowView();

private:
    void MakeMesh();
};
