/*
 * Records a frame as a short list of calls that `Replay` sends to a real canvas. Between `Begin`
 * and `End`, `Draw` takes each batch through the same steps: `Cull` moves it to pixels and splits
 * what is visible into runs, `DropHidden` removes earlier calls that it covers, `TextureFor` may
 * move it to a shared texture, and `CallFor` and `Append` add each run to a call. The steps hand
 * on their results in `corners_`, `visible_`, `runs_` and `renumbered_`, so their order matters.
 * Merging must not change what overlaps what. Two finished plans can be compared to see whether
 * the frame changed.
 */
#include "engine/draw/DrawPlan.h"

#include "engine/draw/PictureContent.h"
#include "engine/draw/SharedSheet.h"

#include <cmath>
#include <cstring>
#include <span>

namespace {
/// In pixels. Smaller rectangles seldom hide a whole call.
constexpr float ShortestBackdropSide = 200;
/// In pixels: the letters of a word stay in one run, the cells of a list do not.
constexpr float WidestGap = 6;
constexpr int NotTaken = -1;

// The area counts only for another look, as in `Mesh::Use`.
bool SameTexture(const Mesh::Batch& a, const Mesh::Batch& b) {
    return a.picture.Raw() == b.picture.Raw() && a.look == b.look &&
           (a.look == Picture::Look::Normal || a.area == b.area);
}

bool IsLarge(const Picture& picture) { return std::max(picture.Width(), picture.Height()) > SharedSheet::LongestSide; }

bool IsWholeShape(const Mesh::Batch& batch) {
    return batch.picture && batch.look == Picture::Look::Shape &&
           batch.area == PictureArea{0, 0, batch.picture->Width(), batch.picture->Height()};
}

// Compares bytes, which is stricter than comparing floats: 0 and -0 count as different.
bool SameVertices(const std::vector<Vertex>& a, const std::vector<Vertex>& b) {
    static_assert(sizeof(Vertex) == 4 * sizeof(float) + sizeof(PackedColor), "padding would be compared too");
    return a.size() == b.size() && std::memcmp(a.data(), b.data(), a.size() * sizeof(Vertex)) == 0;
}
}

// Boxes that only share an edge do not overlap.
bool DrawPlan::Box::Overlaps(const Box& other) const {
    return left < other.right && other.left < right && top < other.bottom && other.top < bottom;
}
bool DrawPlan::Box::Contains(const Box& other) const {
    return left <= other.left && top <= other.top && right >= other.right && bottom >= other.bottom;
}
bool DrawPlan::Box::IsBackdrop() const { return std::min(right - left, bottom - top) >= ShortestBackdropSide; }
DrawPlan::Box DrawPlan::Box::Within(const Box& other) const {
    return {std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
            std::min(bottom, other.bottom)};
}
DrawPlan::Box DrawPlan::Box::With(const Box& other) const {
    return {std::min(left, other.left), std::min(top, other.top), std::max(right, other.right),
            std::max(bottom, other.bottom)};
}

// The bounds are a quick first test. A call with pieces at both ends of a row does not overlap
// something in the gap between them, so that can still be drawn below it.
bool DrawPlan::Call::Overlaps(const Box& box) const {
    return bounds.Overlaps(box) &&
           std::any_of(pieces.begin(), pieces.end(), [&](const Box& piece) { return piece.Overlaps(box); });
}

// ---- recording

void DrawPlan::Begin(const Color& background) {
    if (sheet_) sheet_->BeginFrame();
    // The calls stay in the vector, so that their meshes keep their memory for the next frame.
    for (Call& call : calls_) call.mesh.Clear();
    callCount_ = 0;
    background_ = background;
    clip_ = Everywhere;
}

void DrawPlan::Clip(float left, float top, float right, float bottom) { clip_ = {left, top, right, bottom}; }

void DrawPlan::Draw(const Mesh& mesh, const Matrix& toPixels) {
    if (clip_.left >= clip_.right || clip_.top >= clip_.bottom) return;
    // Pictures that this mesh also draws as a whole shape. It is gathered before the main loop
    // because `TextureFor` has to treat the normal batches of such a picture the same way, even
    // those that come first.
    withShape_.clear();
    for (const Mesh::Batch& batch : mesh.batches)
        if (IsWholeShape(batch) && !std::ranges::count(withShape_, batch.picture.Raw()))
            withShape_.push_back(batch.picture.Raw());
    for (const Mesh::Batch& batch : mesh.batches) {
        Cull(mesh, batch, toPixels);
        if (runs_.empty()) continue;
        for (const Run& run : runs_)
            if (run.bounds.IsBackdrop()) DropHidden(batch, run);
        // Has to follow `DropHidden`, since it may rewrite the texture coordinates in `corners_`,
        // which `IsOpaque` reads against the batch's own picture.
        Mesh::Batch texture = TextureFor(batch);
        renumbered_.assign(corners_.size(), NotTaken);
        for (const Run& run : runs_) Append(CallFor(texture, run.bounds), run);
    }
}

void DrawPlan::End() {
    // What shows is unpacked now and counts as drawn, also when the screen skips this frame.
    for (const Call& call : std::span(calls_).first(callCount_))
        if (const Mesh::Batch& batch = call.mesh.batches[0]; batch.picture)
            batch.picture->GetContent().In(batch.look, batch.area);
    // Read after the loop, so that any writes made by unpacking are included.
    pictureWrites_ = Picture::Content::writes;
}

// Fills `corners_` with all vertices of the batch in pixels, `visible_` with the indices of the
// triangles that reach into the clip, and `runs_` with ranges of `visible_` that lie close
// together. The indices stay relative to the batch.
void DrawPlan::Cull(const Mesh& mesh, const Mesh::Batch& batch, const Matrix& place) {
    corners_.clear();
    for (const Vertex& vertex : std::span(mesh.vertices).subspan(batch.firstVertex, batch.vertexCount))
        corners_.push_back({place.a * vertex.x + place.c * vertex.y + place.x0,
                            place.b * vertex.x + place.d * vertex.y + place.y0, vertex.u, vertex.v, vertex.color});
    visible_.clear();
    runs_.clear();
    const int* order = mesh.indices.data() + batch.firstIndex;
    for (uint32_t i = 0; i < batch.indexCount; i += 3, order += 3) {
        const Vertex &a = corners_[order[0]], &b = corners_[order[1]], &c = corners_[order[2]];
        Box triangle{std::min({a.x, b.x, c.x}), std::min({a.y, b.y, c.y}), std::max({a.x, b.x, c.x}),
                     std::max({a.y, b.y, c.y})};
        if (!triangle.Overlaps(clip_)) continue;
        Box near{triangle.left - WidestGap, triangle.top - WidestGap, triangle.right + WidestGap,
                 triangle.bottom + WidestGap};
        // Only the last run is tried, which keeps the triangles in order. After a run that ends at
        // x = 10, a triangle on the same line starting at 14 joins it, since 14 - 6 < 10; one
        // starting at 16 opens a new run.
        if (runs_.empty() || !runs_.back().bounds.Overlaps(near)) runs_.push_back({triangle, visible_.size()});
        visible_.insert(visible_.end(), order, order + 3);
        runs_.back().bounds = runs_.back().bounds.With(triangle);
        runs_.back().end = visible_.size();
    }
}

/// Looks for large upright rectangles that nothing shows through, and drops the calls that lie under one.
void DrawPlan::DropHidden(const Mesh::Batch& batch, const Run& run) {
    // Steps by one triangle, not two, because a rectangle may follow a single triangle.
    for (size_t i = run.first; i + 6 <= run.end; i += 3) {
        const int* order = &visible_[i];
        // The pattern that `Mesh::Quad` writes, 0 1 2 0 2 3: the second triangle repeats the first
        // and third corners.
        if (order[3] != order[0] || order[4] != order[2]) continue;
        const Vertex &a = corners_[order[0]], &b = corners_[order[1]], &c = corners_[order[2]], &d = corners_[order[5]];
        Box box{std::min(a.x, c.x), std::min(a.y, c.y), std::max(a.x, c.x), std::max(a.y, c.y)};
        // The texture coordinates have to be aligned as well, so that a and c alone describe the
        // part of the picture that is shown.
        bool upright = a.y == b.y && c.y == d.y && a.x == d.x && b.x == c.x && a.u == d.u && b.u == c.u && a.v == b.v &&
                       c.v == d.v;
        // The AND of the four alphas is 255 only when each of them is.
        if (!upright || !box.IsBackdrop() || (a.color.a & b.color.a & c.color.a & d.color.a) != 255) continue;
        if (!IsOpaque(batch, a, c)) continue;
        // Only the part inside the clip gets painted, so only that part can hide anything.
        Box cover = box.Within(clip_);
        auto shown = [&](const Call& call) { return !cover.Contains(call.bounds); };
        // Keeps the drawing order of the remaining calls. The dropped ones move behind
        // `callCount_`, where `CallFor` takes them up again. The current batch is not recorded
        // yet, so it cannot remove itself.
        callCount_ = std::stable_partition(calls_.begin(), calls_.begin() + callCount_, shown) - calls_.begin();
    }
}

/// Between two opposite corners, with the texels that filtering reaches.
bool DrawPlan::IsOpaque(const Mesh::Batch& batch, const Vertex& a, const Vertex& c) const {
    // Plain colour; the caller has already checked the alpha of the corners.
    if (!batch.picture) return true;
    if (batch.look != Picture::Look::Normal) return false;
    Picture::Content& content =
        batch.picture->GetContent().In(batch.look, batch.area);  // or it is unpacked every frame
    // Half a texel is added on each side. With u from 0.25 to 0.5 in a picture 64 wide, 16 - 0.5
    // rounds down to 15 and 32 + 0.5 rounds up to 33, so columns 15 to 32 are checked.
    auto first = [](float from, float to, int size) { return std::floor(std::min(from, to) * size - 0.5f); };
    auto end = [](float from, float to, int size) { return std::ceil(std::max(from, to) * size + 0.5f); };
    int left = first(a.u, c.u, content.width), top = first(a.v, c.v, content.height);
    int right = end(a.u, c.u, content.width), bottom = end(a.v, c.v, content.height);
    return content.IsOpaque({left, top, right - left, bottom - top});
}

Mesh::Batch DrawPlan::TextureFor(const Mesh::Batch& batch) {
    if (!batch.picture) return batch;
    if (sheet_ && IsLarge(*batch.picture) && (batch.look == Picture::Look::Normal || IsWholeShape(batch)) &&
        std::ranges::count(withShape_, batch.picture.Raw()))
        return Stacked(batch);
    // Not unpacked yet: what comes later may hide it.
    if (!sheet_ || (IsLarge(*batch.picture) && batch.look == Picture::Look::Normal)) return batch;
    Picture::Content& whole = batch.picture->GetContent();
    Picture::Content& content = whole.In(batch.look, batch.area);
    std::optional<PictureArea> place = sheet_->PlaceOf(content);
    // Without a place on the sheet the batch keeps its own texture.
    if (!place) return batch;
    // `In` may return the whole picture or only the batch's area. In the second case the
    // coordinates have to be shifted by the corner of that area.
    PictureArea part = &content == &whole ? PictureArea{} : batch.area;
    // From a fraction of the picture to pixels, then to a fraction of the sheet. With a picture
    // 100 wide, an area from x = 20 and a place at 200, u = 0.35 gives 35 - 20 + 200 = 215,
    // divided by the sheet's width. Clamping keeps the corners off the neighbouring pictures.
    for (Vertex& corner : corners_) {
        corner.u =
            (place->x + std::clamp<float>(corner.u * whole.width - part.x, 0, place->width)) / SharedSheet::Width;
        corner.v =
            (place->y + std::clamp<float>(corner.v * whole.height - part.y, 0, place->height)) / SharedSheet::Height;
    }
    // Names only the sheet, in the normal look, so that batches of different pictures can share a
    // call.
    return {sheet_->GetPicture()};
}

/// A figure that flashes alternates between its picture and the shape of it, part by part: one texture holds both.
Mesh::Batch DrawPlan::Stacked(const Mesh::Batch& batch) {
    const Ref<Picture>& both = batch.picture->GetContent().WithShape();
    // The picture occupies the top of the double texture and its shape the bottom, so a shape
    // starts at the full height minus its own.
    float height = batch.picture->Height(), top = batch.look == Picture::Look::Shape ? both->Height() - height : 0;
    for (Vertex& corner : corners_) corner.v = (top + std::clamp(corner.v, 0.0f, 1.0f) * height) / both->Height();
    return {both};
}

/// A run that its clip does not cut needs none, and fits any call whose clip leaves it whole.
DrawPlan::Call& DrawPlan::CallFor(const Mesh::Batch& batch, const Box& bounds) {
    bool whole = clip_.Contains(bounds);
    Box covered = bounds.Within(clip_);
    Call* earliest = nullptr;    // leaves the most room for what is drawn on top of this run
    Call* clippable = nullptr;   // has no clip so far, and would lose nothing by this run's
    size_t lowest = callCount_;  // the first place above all that it overlaps
    // Walks down from the topmost call. A call is tested for joining before the overlap ends the
    // search, because a run may be appended to the very call that it overlaps: it is still drawn
    // after it.
    for (; lowest > 0; --lowest) {
        Call& call = calls_[lowest - 1];
        if (SameTexture(call.mesh.batches[0], batch) && (call.clip == clip_ || (whole && call.clip.Contains(bounds))))
            earliest = &call;
        else if (SameTexture(call.mesh.batches[0], batch) && call.clip == Everywhere && clip_.Contains(call.bounds))
            clippable = &call;
        if (call.Overlaps(covered)) break;
    }
    // Reached only by a run that its clip cuts. The call found lies wholly inside that clip, so
    // taking it over changes nothing that the call already draws.
    if (!earliest && clippable) {
        earliest = clippable;
        earliest->clip = clip_;
    }
    if (earliest) {
        earliest->bounds = earliest->bounds.With(covered);
        earliest->pieces.push_back(covered);
        return *earliest;
    }
    if (callCount_ == calls_.size()) calls_.emplace_back();
    // A single picture with a texture of its own goes as low as it can, so that the portraits of a grid all come
    // before their captions.
    auto end = calls_.begin() + callCount_++;
    bool known =
        std::any_of(calls_.begin(), end, [&](const Call& call) { return SameTexture(call.mesh.batches[0], batch); });
    // Everything else goes on top, which is also correct. `lowest` is just above the nearest call
    // that the run overlaps, so going lower would put it underneath that one.
    auto place = known || runs_.size() > 1 || corners_.size() > 4 ? end : calls_.begin() + lowest;
    // Moves the free slot down to `place` and the calls from there on up by one, in unchanged
    // order.
    std::rotate(place, end, end + 1);
    Call& call = *place;
    call.mesh.Clear();
    call.mesh.Use(batch.picture, batch.look, batch.area);
    call.clip = whole ? Everywhere : clip_;
    call.bounds = covered;
    call.pieces.assign(1, covered);
    return call;
}

/// Takes only the vertices that visible triangles use: a long list has most of its rows outside of the window.
void DrawPlan::Append(Call& call, const Run& run) {
    Mesh& mesh = call.mesh;
    std::span<const int> corners(visible_.begin() + run.first, visible_.begin() + run.end);
    for (int corner : corners) {
        // A corner shared by triangles of the run is copied once: a quad adds four vertices and
        // six indices.
        if (renumbered_[corner] == NotTaken) {
            renumbered_[corner] = static_cast<int>(mesh.vertices.size());
            mesh.vertices.push_back(corners_[corner]);
        }
        mesh.indices.push_back(renumbered_[corner]);
    }
    // Reset for the next run, which may go to another call, where these numbers would be wrong.
    // Only the entries used are touched, not the whole table.
    for (int corner : corners) renumbered_[corner] = NotTaken;
    mesh.batches[0].vertexCount = static_cast<uint32_t>(mesh.vertices.size());
    mesh.batches[0].indexCount = static_cast<uint32_t>(mesh.indices.size());
}

// ---- the recorded frame

void DrawPlan::Replay(Canvas& canvas) const {
    canvas.Begin(background_);
    // `Clip` is sent only when it changes, so the canvas has to start without one after its
    // `Begin`.
    Box clip = Everywhere;
    for (const Call& call : std::span(calls_).first(callCount_)) {
        if (std::exchange(clip, call.clip) != call.clip) canvas.Clip(clip.left, clip.top, clip.right, clip.bottom);
        // The identity, as `Cull` has already moved the vertices to pixels.
        canvas.Draw(call.mesh, {1, 0, 0, 1, 0, 0});
    }
    canvas.End();
}

// The count of picture writes is part of the comparison because a picture can change its content
// while the meshes stay equal. Bounds and pieces are left out: they serve recording, and `Replay`
// does not use them.
bool DrawPlan::operator==(const DrawPlan& other) const {
    auto same = [](const Call& a, const Call& b) {
        return a.clip == b.clip && SameTexture(a.mesh.batches[0], b.mesh.batches[0]) &&
               a.mesh.indices == b.mesh.indices && SameVertices(a.mesh.vertices, b.mesh.vertices);
    };
    return callCount_ == other.callCount_ && pictureWrites_ == other.pictureWrites_ &&
           PackedColor(background_) == PackedColor(other.background_) &&
           std::equal(calls_.begin(), calls_.begin() + callCount_, other.calls_.begin(), same);
}
