/*
 * Finds ways over a grid read from a text. A request first tries the straight line; when that is
 * blocked, a search spreads from the start cell, and the chain of parents it leaves is turned into
 * a path and shortened. The search keeps its state in the object's fields, so its steps must run
 * in the order that Find gives them. Walking tests use the current map, which can gain blocked
 * cells and be set back to the built one.
 */
#include "client/core/paths/AStarPath.h"

#include <algorithm>
#include <cmath>

namespace {
constexpr int Blocked = 1;

Ref<AStarPath::Node> CellNode(int x, int y) {
    Ref<AStarPath::Node> node = New<AStarPath::Node>();
    node->X = x;
    node->Y = y;
    return node;
}
bool SameCell(const AStarPath::Node& a, const AStarPath::Node& b) { return a.X == b.X && a.Y == b.Y; }
}

AStarPath::AStarPath(std::string str) {
    std::vector<std::string> fields = Text::Split(str, "#");
    // Empty fields go, so a doubled "#" does not shift the ones behind it.
    std::erase(fields, "");
    if (fields.size() < 5) throw BadNumber(str);
    xNum = Number::ParseInt(fields[0]);
    yNum = Number::ParseInt(fields[1]);
    cellWid = Number::ParseInt(fields[2]);
    cellHeight = Number::ParseInt(fields[3]);
    const std::string& cells = fields[4];
    // Cell sizes must be above 0 because positions are divided by them. The product is taken in 64
    // bits, so that large counts cannot overflow and pass as fewer cells than the text holds.
    if (xNum < 0 || yNum < 0 || cellWid <= 0 || cellHeight <= 0 ||
        static_cast<int64_t>(xNum) * yNum > static_cast<int64_t>(cells.size()))
        throw BadNumber(str);
    width = xNum * cellWid;
    height = yNum * cellHeight;
    cellDistance = std::sqrt(static_cast<float>(cellWid * cellWid + cellHeight * cellHeight));
    map = New<Map>();
    map->Width = xNum;
    map->Height = yNum;
    // The text runs along z first: with yNum 3, the cell (2, 1) is character 2 * 3 + 1 = 7.
    // Characters other than '1' count as free.
    for (int i = 0; i < xNum * yNum; ++i) map->initData->Add(cells[static_cast<size_t>(i)] == '1' ? Blocked : 0);
    ResetMapData();
}

// Copies the values instead of sharing the list, so that AddData leaves the built map untouched.
void AStarPath::ResetMapData() {
    map->MapData->Clear();
    map->MapData->AddAll(map->initData);
}

void AStarPath::AddData(Vector3 nowPos) {
    Ref<Node> cell = CellNode(static_cast<int>(nowPos.x / cellWid), static_cast<int>(nowPos.z / cellHeight));
    // The test also keeps positions outside of the grid from marking another cell.
    if (CanGo(cell)) map->MapData->At(cell->X * yNum + cell->Y) = Blocked;
}

bool AStarPath::CheckOpenPoint(Vector3 targetPos) {
    Ref<Node> cell = CellNode(static_cast<int>(targetPos.x / cellWid), static_cast<int>(targetPos.z / cellHeight));
    return IsCanGoto(cell);
}

bool AStarPath::CanMove(Vector3 nowPos) { return CheckOpenPoint(nowPos); }
bool AStarPath::CanMove(int x, int z) { return IsCanGoto(CellNode(x / cellWid, z / cellHeight)); }

// Asks the map as built: a cell that AddData has blocked still counts as free here.
bool AStarPath::CanInitMove(Vector3 nowPos) {
    int x = static_cast<int>(nowPos.x / cellWid), z = static_cast<int>(nowPos.z / cellHeight);
    return x >= 0 && z >= 0 && x < xNum && z < yNum && map->initData->At(x * yNum + z) != Blocked;
}

/// A cell outside of the grid is never free: its index would be that of another one.
bool AStarPath::CanGo(Ref<Node> node) {
    return node->X >= 0 && node->Y >= 0 && node->X < xNum && node->Y < yNum &&
           map->MapData->At(node->X * yNum + node->Y) != Blocked;
}

bool AStarPath::IsCanGoto(Ref<Node> node) { return CanGo(node); }

bool AStarPath::IsSamePoint(Vector3 nowPos, Vector3 targetPos) {
    return static_cast<int>(nowPos.x / cellWid) == static_cast<int>(targetPos.x / cellWid) &&
           static_cast<int>(nowPos.z / cellHeight) == static_cast<int>(targetPos.z / cellHeight);
}

// ---- the search

RefList<AStarPath::Node> AStarPath::GetPathList(Vector3 nowPos, Vector3 targetPos) {
    // Null stands for a target that is blocked or outside of the grid. A free target that the
    // search cannot reach gives an empty list instead.
    if (!CheckOpenPoint(targetPos)) return nullptr;
    Ref<Node> start = CellNode(static_cast<int>(nowPos.x / cellWid), static_cast<int>(nowPos.z / cellHeight));
    Ref<Node> end = CellNode(static_cast<int>(targetPos.x / cellWid), static_cast<int>(targetPos.z / cellHeight));
    if (HasBarrier(start, end)) {
        Find(start, end);
        return moveList;
    }
    RefList<Node> straight = NewList();
    straight->Add(end);
    return straight;
}

/// Looks at the cells under the line between two cells' middles, about one a step.
bool AStarPath::HasBarrier(Ref<Node> startN, Ref<Node> endN) {
    auto middle = [this](const Node& node) {
        return Vector3(static_cast<float>(node.X * cellWid + cellWid / 2), 0,
                       static_cast<float>(node.Y * cellHeight + cellHeight / 2));
    };
    Vector3 point = middle(*startN), end = middle(*endN);
    // With square cells of 10 the step is 14.14. From cell (0, 0) to (2, 0) the way runs from x 5
    // to 25, and the one point looked at is 19.14, in cell 1.
    float step = static_cast<float>(cellWid) * 1.414f, distance = Distance(point, end);
    // Cells this close count as clear without a look. It also keeps a distance of 0 out of the
    // division below.
    if (distance <= step) return false;
    Vector3 way = (end - point) * (step / distance);
    while (Distance(point, end) > step) {
        point = point + way;
        int x = static_cast<int>(point.x / cellWid), z = static_cast<int>(point.z / cellHeight);
        if (x < 0 || z < 0 || x >= xNum || z >= yNum || map->MapData->At(x * yNum + z) == Blocked) return true;
    }
    return false;
}

// Needs endNode and the node's H to be set before. A cell two steps from the start, and 3 and 4
// cells off the target, gets G 5 and F 7.
void AStarPath::SetFG(Ref<Node> node) {
    double x = endNode->X - node->X, y = endNode->Y - node->Y;
    node->G = std::sqrt(x * x + y * y);
    node->F = node->G + node->H;
}

void AStarPath::Find(Ref<Node> start, Ref<Node> end) {
    startNode = start;
    endNode = end;
    lastNode = nullptr;
    // New lists instead of cleared ones: moveList is handed to callers, and a path they still hold
    // must not change.
    for (RefList<Node>* list : {&openList, &closeList, &moveList}) *list = New<List<Ref<Node>>>();
    SetFG(start);
    // A node without a parent marks the start, where GetMoveList stops.
    start->Paraent = nullptr;
    openList->Add(start);
    StartFind();
    GetMoveList();
}

// Takes the open cell with the lowest F, closes it and looks at its eight neighbours, until the
// target itself is the lowest. If the open cells run out first, lastNode stays null and the path
// empty.
void AStarPath::StartFind() {
    constexpr int around[8][2] = {{0, -1}, {-1, 0}, {0, 1}, {1, 0}, {-1, -1}, {-1, 1}, {1, 1}, {1, -1}};
    while (openList->Count() > 0) {
        int best = 0;
        for (int i = 1; i < openList->Count(); ++i)
            if (openList->At(i)->F < openList->At(best)->F) best = i;
        Ref<Node> current = openList->At(best);
        if (SameCell(*current, *endNode)) {
            lastNode = current;
            return;
        }
        openList->RemoveAt(best);
        closeList->Add(current);
        RefList<Node> fresh = NewList();
        for (const auto& [x, y] : around) {
            Ref<Node> next = CellNode(current->X + x, current->Y + y);
            if (!IsCanGoto(next)) continue;
            // A diagonal step costs 1 like a straight one, so H counts cells, not length.
            next->H = current->H + 1;
            SetFG(next);
            next->Paraent = current;
            bool known = false;
            for (Ref<Node>& open : *openList) {
                if (!SameCell(*open, *next)) continue;
                known = true;
                // Both nodes stand on the same cell and share G, so the lower F means fewer steps.
                // The reference swaps the entry in place, with its new parent.
                if (next->F < open->F) open = next;
            }
            // A closed cell that is now reached in fewer steps is opened again. Going backwards
            // keeps RemoveAt from shifting entries not yet seen.
            for (int i = closeList->Count() - 1; i >= 0; --i) {
                Ref<Node> closed = closeList->At(i);
                if (!SameCell(*closed, *next)) continue;
                known = true;
                if (next->F >= closed->F) continue;
                closeList->RemoveAt(i);
                openList->Add(next);
            }
            if (!known) fresh->Add(next);
        }
        openList->AddAll(fresh);
    }
}

RefList<AStarPath::Node> AStarPath::GetMoveList() {
    // Walks from the target back to the start and inserts at the front, which puts the cells in
    // walking order. The start cell is left out.
    for (Ref<Node> node = lastNode; node && node->Paraent; node = node->Paraent) moveList->Insert(0, node);
    for (int i = 0; i < moveList->Count() - 2; ++i)
        for (int far = moveList->Count() - 1; far >= i + 2; --far) {
            if (HasBarrier(moveList->At(i), moveList->At(far))) continue;
            // From the back, so that the positions still to be removed stay valid.
            for (int between = far - 1; between > i; --between) moveList->RemoveAt(between);
            break;
        }
    return moveList;
}

Vector3 AStarPath::GetCanMovePoint(Vector3 hitPoint, Vector3 targetPoint) {
    int x = static_cast<int>(hitPoint.x), z = static_cast<int>(hitPoint.z);
    if (CanMove(x, z)) return hitPoint;
    std::vector<Vector3> free;
    // Searches squares of 3, 5 and 7 cells a side until eight free places are found. A larger
    // square covers the smaller one again; repeated places do not change which is nearest.
    for (int side = 3; side <= 7 && free.size() < 8; side += 2)
        for (int n = 0; n < side * side && free.size() < 8; ++n) {
            // With side 3, n = 5 gives 5 % 3 - 1 = 1 and 5 / 3 - 1 = 0: one cell further along x
            // in the same row.
            int column = x + (n % side - side / 2) * cellWid, row = z + (n / side - side / 2) * cellWid;
            if (CanMove(column, row)) free.push_back({static_cast<float>(column), 0, static_cast<float>(row)});
        }
    // The point comes back although it is blocked, so a caller that needs a free one must test it.
    if (free.empty()) return hitPoint;
    Vector3 nearest = *std::min_element(free.begin(), free.end(), [&](const Vector3& a, const Vector3& b) {
        return Distance(a, targetPoint) < Distance(b, targetPoint);
    });
    return {nearest.x, hitPoint.y, nearest.z};
}
