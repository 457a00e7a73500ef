/*
 * Collects triangles into shared vertex and index arrays, split into batches by texture. `Use`
 * opens a batch, and `Quad` and `Triangle` extend the last one through `Add`.
 */
#include "engine/draw/Canvas.h"

void Mesh::Clear() {
    vertices.clear();
    indices.clear();
    batches.clear();
}

void Mesh::Use(const Ref<Picture>& picture, Picture::Look look, const PictureArea& area) {
    if (!batches.empty()) {
        const Batch& last = batches.back();
        if (last.picture.Raw() == picture.Raw() && last.look == look &&
            (look == Picture::Look::Normal || last.area == area))
            return;
        // A batch that got no triangles is replaced, so changing the picture twice in a row leaves
        // no empty one.
        if (last.indexCount == 0) batches.pop_back();
    }
    batches.push_back(
        {picture, look, area, static_cast<uint32_t>(vertices.size()), 0, static_cast<uint32_t>(indices.size()), 0});
}

void Mesh::Add(std::initializer_list<Vertex> corners, std::initializer_list<int> order) {
    // Drawing before any `Use` gives plain colour.
    if (batches.empty()) Use(nullptr);
    Batch& batch = batches.back();
    // Indices are relative to the batch: its second quad gets 4 5 6 4 6 7.
    int first = static_cast<int>(batch.vertexCount);
    vertices.insert(vertices.end(), corners);
    for (int corner : order) indices.push_back(first + corner);
    batch.vertexCount += static_cast<uint32_t>(corners.size());
    batch.indexCount += static_cast<uint32_t>(order.size());
}

void Mesh::Quad(const Vertex& a, const Vertex& b, const Vertex& c, const Vertex& d) {
    Add({a, b, c, d}, {0, 1, 2, 0, 2, 3});
}
void Mesh::Triangle(const Vertex& a, const Vertex& b, const Vertex& c) { Add({a, b, c}, {0, 1, 2}); }
