/*
 * Finds ways over a grid of open and blocked cells with A* and a binary heap ordered by f. The
 * constructor reads the grid from text. GetPathList turns positions into cells for wayfinding,
 * which closes one node after another while getAroundNode offers the neighbours to nodeLogic. The
 * search state lives in the grid's own nodes, so a grid serves one search at a time and is reset
 * before each.
 */
#include "client/legacy/BinaryHeapsAStar.h"

#include <cmath>
#include <cstdlib>
#include <utility>

void AStarNode::reset() {
    // inList is 0 for an untouched node, 1 for an open and 2 for a closed one. The type stays, as
    // it belongs to the map and not to the search.
    inList = g = h = f = 0;
    parentNode = nullptr;
}

// ---- the heap: the children of place i stand at 2i + 1 and 2i + 2

void BinaryHeaps::addNewNode(RefList<AStarNode> arr, Ref<AStarNode> node) {
    arr->Add(node);
    for (int at = arr->Count() - 1; at > 0;) {
        int parent = (at - 1) / 2;
        // The node rises only past a parent with a larger f. From place 5 the parent is (5 - 1) /
        // 2 = 2.
        if (arr->At(at)->f >= arr->At(parent)->f) return;
        std::swap(arr->At(at), arr->At(parent));
        at = parent;
    }
}

Ref<AStarNode> BinaryHeaps::removeFirstNode(RefList<AStarNode> arr) {
    // The list must not be empty; wayfinding checks its count before the call.
    Ref<AStarNode> first = arr->First();
    arr->First() = arr->Last();
    arr->RemoveAt(arr->Count() - 1);
    // Among equals the moved node sinks: that decides which of several equally long ways is found.
    for (int at = 0, child = 1; child < arr->Count(); child = 2 * at + 1) {
        // The smaller child has to rise, or it would end up below a larger one.
        if (child + 1 < arr->Count() && arr->At(child + 1)->f < arr->At(child)->f) ++child;
        if (arr->At(at)->f < arr->At(child)->f) break;
        std::swap(arr->At(at), arr->At(child));
        at = child;
    }
    return first;
}

// ---- the grid

BinaryHeapsAStar::BinaryHeapsAStar(std::string str) {
    // Reads the part after the first colon, up to a carriage return: "map:3#2#10#10#000100" is 3
    // columns by 2 rows of 10 by 10 cells, with the first cell of the second row blocked.
    std::vector<std::string> parts = Text::Split(Text::Split(str, "\r")[0], ":");
    std::vector<std::string> fields = Text::Split(parts.size() > 1 ? parts[1] : "", "#");
    std::erase(fields, "");
    if (fields.size() < 5) throw BadNumber(str);
    col = Number::ParseInt(fields[0]);
    row = Number::ParseInt(fields[1]);
    cellWid = Number::ParseInt(fields[2]);
    cellHeight = Number::ParseInt(fields[3]);
    const std::string& cells = fields[4];
    // The product is taken in 64 bits, so large sizes cannot overflow and slip through. Characters
    // beyond col * row are ignored.
    if (col < 0 || row < 0 || cellWid <= 0 || cellHeight <= 0 ||
        static_cast<int64_t>(col) * row > static_cast<int64_t>(cells.size()))
        throw BadNumber(str);
    cellDistance = std::sqrt(static_cast<float>(cellWid * cellWid + cellHeight * cellHeight));
    for (int y = 0; y < row; ++y) {
        Ref<List<int>> types = NewList();
        Ref<Row> nodes = New<Row>(), initNodes = New<Row>();
        for (int x = 0; x < col; ++x) {
            // Cells stand row by row: with 3 columns, x = 2 and y = 1 is character 5. Anything but
            // '0' is blocked.
            int type = cells[static_cast<size_t>(y * col + x)] == '0' ? 0 : 1;
            types->Add(type);
            nodes->Add(New<AStarNode>(x, y, type));
            initNodes->Add(New<AStarNode>(x, y, type));
        }
        mapArr->Add(types);
        astarMapArr->Add(nodes);
        initAstarMapArr->Add(initNodes);
    }
}

// Gives null outside the grid, so callers have to check.
Ref<AStarNode> BinaryHeapsAStar::At(int column, int line) {
    bool inside = column >= 0 && line >= 0 && column < col && line < row;
    return inside ? astarMapArr->At(line)->At(column) : nullptr;
}
Ref<AStarNode> BinaryHeapsAStar::At(Vector3 position) {
    // x gives the column and z the row; the height y plays no part. With cells 10 wide, x = 25 is
    // column 2.
    return At(static_cast<int>(position.x / cellWid), static_cast<int>(position.z / cellHeight));
}

void BinaryHeapsAStar::AddData(Vector3) {}
void BinaryHeapsAStar::RemoveData(Vector3 nowPos) {
    // mapArr keeps the types as they were read, so a cell blocked in the map text is not opened
    // here.
    if (Ref<AStarNode> node = At(nowPos); node && mapArr->At(node->y)->At(node->x) == 0) node->type = 0;
}
void BinaryHeapsAStar::UpdateMapData(Vector3 nowPos, Vector3) { RemoveData(nowPos); }

bool BinaryHeapsAStar::CheckOpenPoint(Vector3 targetPos) {
    Ref<AStarNode> node = At(targetPos);
    return node && node->type != 1;
}
bool BinaryHeapsAStar::CanMove(Vector3 nowPos) { return CheckOpenPoint(nowPos); }
bool BinaryHeapsAStar::CanInitMove(Vector3 nowPos) { return CheckOpenPoint(nowPos); }
bool BinaryHeapsAStar::CanGo(Ref<AStarNode> node) { return astarMapArr->At(node->y)->At(node->x)->type == 0; }
bool BinaryHeapsAStar::IsSamePoint(Vector3 nowPos, Vector3 targetPos) {
    return static_cast<int>(nowPos.x / cellWid) == static_cast<int>(targetPos.x / cellWid) &&
           static_cast<int>(nowPos.z / cellHeight) == static_cast<int>(targetPos.z / cellHeight);
}

// ---- the search

Ref<BinaryHeapsAStar::Row> BinaryHeapsAStar::GetPathList(Vector3 nowPos, Vector3 targetPos) {
    Ref<AStarNode> from = At(nowPos), to = At(targetPos);
    // wayfinding takes the row before the column, hence y before x.
    return from && to && to->type != 1 ? wayfinding(from->y, from->x, to->y, to->x) : nullptr;
}

void BinaryHeapsAStar::reset() {
    openList = New<Row>();
    closeList = New<Row>();
    for (const Ref<Row>& nodes : *astarMapArr)
        for (const Ref<AStarNode>& node : *nodes) node->reset();
}

Ref<BinaryHeapsAStar::Row> BinaryHeapsAStar::wayfinding(int startY, int startX, int endY, int endX) {
    // Must come first: nodes still marked closed would be skipped, and old parents would spoil the
    // way back.
    reset();
    startNode = At(startX, startY);
    endNode = At(endX, endY);
    if (!startNode || !endNode || startNode->type != 0 || endNode->type != 0) return nullptr;
    // The start is taken out again at once and marked closed, so it does not need the mark for
    // open.
    BinaryHeaps::addNewNode(openList, nowNode = startNode);
    // Stops when the end is closed, not when it is first reached, as a cheaper parent may turn up
    // in between. If start and end are the same, the way is that one node.
    while (endNode->inList != 2 && openList->Count() > 0) {
        nowNode = BinaryHeaps::removeFirstNode(openList);
        nowNode->inList = 2;
        closeList->Add(nowNode);
        getAroundNode(nowNode, 1);
    }
    if (endNode->inList != 2) return nullptr;
    Ref<Row> way = New<Row>();
    // Parents lead from the end back to the start, which has none; hence the reversal.
    for (Ref<AStarNode> node = endNode; node; node = node->parentNode) way->Add(node);
    way->Reverse();
    return way;
}

void BinaryHeapsAStar::getAroundNode(Ref<AStarNode> centerNode, int aspect) {
    constexpr int Straight = 10, Diagonal = 14;
    auto visit = [&](int column, int line, int cost) {
        Ref<AStarNode> node = At(centerNode->x + column, centerNode->y + line);
        if (!node || node->type != 0) return false;
        nodeLogic(node, centerNode, cost);
        return true;
    };
    // Visited before the diagonals, which depend on the results. A closed node still counts as
    // passable, since visit looks at the type alone.
    bool up = visit(0, -1, Straight), down = visit(0, 1, Straight), left = visit(-1, 0, Straight),
         right = visit(1, 0, Straight);
    if (aspect == 0) return;
    // A diagonal step needs both cells beside it open, so a way does not cut the corner of a
    // blocked cell. It costs 14 against 10, close to the square root of 2.
    if (up && left) visit(-1, -1, Diagonal);
    if (up && right) visit(1, -1, Diagonal);
    if (down && left) visit(-1, 1, Diagonal);
    if (down && right) visit(1, 1, Diagonal);
}

int BinaryHeapsAStar::getH(Ref<AStarNode> node) {
    // In the unit of the step costs: 3 columns and 2 rows away give 50.
    return 10 * (std::abs(endNode->x - node->x) + std::abs(endNode->y - node->y));
}

void BinaryHeapsAStar::nodeLogic(Ref<AStarNode> node, Ref<AStarNode> centerNode, int addG) {
    if (node->inList == 2) return;
    int g = centerNode->g + addG;
    // An open node changes its parent only for a smaller cost: with g at 28, a way of 24 replaces
    // it and another of 28 does not.
    if (node->inList == 1 && g >= node->g) return;
    // Read before inList becomes 1, or no node would enter the heap.
    bool isNew = node->inList == 0;
    node->inList = 1;
    node->parentNode = centerNode;
    node->g = g;
    node->h = getH(node);
    node->f = g + node->h;
    if (isNew) BinaryHeaps::addNewNode(openList, node);
}

// Releases the grid along with the search, so no lookup or search may follow.
void BinaryHeapsAStar::Cleanup() {
    startNode = endNode = nullptr;
    mapArr = nullptr;
    astarMapArr = initAstarMapArr = nullptr;
    openList = closeList = nullptr;
    spend_time = way_length = 0;
}
