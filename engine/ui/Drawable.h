#pragma once

#include "engine/draw/Canvas.h"
#include "engine/draw/Material.h"
#include "engine/scene/Node.h"

class ClipPanel;

/// Takes shapes in a node's own space and puts them into the panel's mesh.
class Brush {
public:
    Brush(Mesh& mesh, const Transform& place, float alpha);

    /// A rectangle from its lower left to its upper right corner; colours at the top and at the bottom.
    /// Where the node is neither scaled nor rotated it snaps to whole pixels, so that pictures stay sharp.
    void Rectangle(float left, float bottom, float right, float top, const Vector2& uvLeftTop,
                   const Vector2& uvRightBottom, const Color& upper, const Color& lower);
    Vertex Corner(float x, float y, float u, float v, const Color& color) const;

    Mesh& mesh;
    const Transform& place;
    float alpha;

private:
    float pixels_;  // pixels per unit while corners snap to pixels; else 0
};

/// Anything that a panel draws in its order: widgets, figures, effects. The order is the depth; at the
/// same depth widgets come before figures, and what was made earlier comes first.
///
/// One whose material has a render queue leaves that order and is drawn at its queue; its depth then only counts among
/// those of the same queue. Whatever has a material is drawn anew in every frame.
class Drawable : public Component {
public:
    Drawable();
    Drawable(const Drawable& original);

    int Depth() const { return depth_; }
    void Depth(int depth);

    /// The material that it shares with the template it was copied from. A plain one is made when it has none.
    Ref<Material> SharedMaterial();
    void SharedMaterial(Ref<Material> material);
    /// A material instance of its own: the shared one is copied at the first call.
    Ref<Material> OwnMaterial();
    /// `Material::NoQueue` while it is drawn at its depth.
    virtual int RenderQueue() const { return material_ ? material_->renderQueue : Material::NoQueue; }
    /// Unique id, in order of creation; never reused.
    int Id() const { return static_cast<int>(id_); }

    /// The nearest panel on this node or above, which draws this; none while there is none.
    Ref<ClipPanel> Panel() const;

    /// Adds the shapes. Called when the panel's content changed, for moving things in every frame.
    virtual void Draw(Brush& brush) = 0;
    /// Whether it is animated, and so redrawn in every frame. When the answer changes, `Changed` must be called.
    virtual bool Moving() const { return false; }
    /// The alpha that all descendants of this node inherit.
    virtual float PassedAlpha() const { return 1; }
    /// Bounds in its node's space, for culling. Empty: unknown, always drawn.
    virtual Region Covers() const { return {}; }

protected:
    /// Marks the panel's draw list dirty.
    void Changed() {
        if (Node* node = OwnNode()) node->NoteChange();
    }
    /// Null unless a material was set or requested.
    const Ref<Material>& GivenMaterial() const { return material_; }

private:
    friend class ClipPanel;
    bool ownsMaterial_ = false;
    int depth_ = 0;
    uint32_t id_;
    Ref<Material> material_;
};
