#pragma once

#include "engine/draw/Canvas.h"

class SharedSheet;

/// Records a frame as the fewest draw calls that give the same picture. What lies outside its clip or under an opaque
/// backdrop is dropped, and shapes join an earlier call with the same texture when nothing that was drawn in between
/// overlaps them.
///
/// Two plans compare equal when they would draw the same pixels, which lets the screen skip a frame.
class DrawPlan : public Canvas {
public:
    /// With a sheet, small pictures share its texture. It has to outlive the plan.
    explicit DrawPlan(SharedSheet* sheet = nullptr) : sheet_(sheet) {}

    void Begin(const Color& background) override;
    void Clip(float left, float top, float right, float bottom) override;
    void Draw(const Mesh& mesh, const Matrix& toPixels) override;
    void End() override;

    /// Draws the recorded frame, from `Begin` to `End`.
    void Replay(Canvas& canvas) const;
    int CallCount() const { return static_cast<int>(callCount_); }
    bool operator==(const DrawPlan& other) const;

private:
    struct Box {
        float left, top, right, bottom;

        bool operator==(const Box&) const = default;
        bool Overlaps(const Box& other) const;
        bool Contains(const Box& other) const;
        bool IsBackdrop() const;
        Box Within(const Box& other) const;
        Box With(const Box& other) const;
    };
    struct Call {
        Mesh mesh;  // one batch, in pixels
        Box clip;
        Box bounds;
        std::vector<Box> pieces;  // what each of its runs covers

        bool Overlaps(const Box& box) const;
    };
    /// Neighbouring triangles of a batch, as a range of `visible_`. Each run finds its own call.
    struct Run {
        Box bounds;
        size_t first, end = 0;
    };
    static constexpr Box Everywhere{-1e6f, -1e6f, 1e6f, 1e6f};

    /// Fills `corners_`, `visible_` and `runs_`.
    void Cull(const Mesh& mesh, const Mesh::Batch& batch, const Matrix& toPixels);
    void DropHidden(const Mesh::Batch& batch, const Run& run);
    bool IsOpaque(const Mesh::Batch& batch, const Vertex& a, const Vertex& c) const;
    /// The batch whose texture draws `corners_`; their texture coordinates are changed to fit it.
    Mesh::Batch TextureFor(const Mesh::Batch& batch);
    Mesh::Batch Stacked(const Mesh::Batch& batch);
    Call& CallFor(const Mesh::Batch& batch, const Box& bounds);
    void Append(Call& call, const Run& run);

    SharedSheet* sheet_;
    Color background_;
    Box clip_ = Everywhere;
    std::vector<Call> calls_;
    size_t callCount_ = 0;  // those in use; the others keep their memory
    uint64_t pictureWrites_ = 0;
    std::vector<const Object*> withShape_;  // the pictures whose shape this mesh draws too
    std::vector<Vertex> corners_;
    std::vector<int> visible_, renumbered_;
    std::vector<Run> runs_;
};
