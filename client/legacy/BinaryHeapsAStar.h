#pragma once

#include "engine/prelude.h"

/// A cell of the grid of `BinaryHeapsAStar`.
class AStarNode : public Object {
public:
    AStarNode(int x, int y, int t) : x(x), y(y), type(t) {}

    int x = 0;
    int y = 0;
    int type = 0;    // 1 is blocked
    int inList = 0;  // 1 open, 2 closed
    Ref<AStarNode> parentNode;
    int g = 0;
    int h = 0;
    int f = 0;

    void reset();
};

/// A list that keeps the node with the smallest `f` at its top.
class BinaryHeaps : public Object {
public:
    static void addNewNode(RefList<AStarNode> arr, Ref<AStarNode> node);
    static Ref<AStarNode> removeFirstNode(RefList<AStarNode> arr);
};

/// Finds the cheapest way over a grid, for scripts. It never cuts a corner. Positions lie in the world's x and z.
class BinaryHeapsAStar : public Object {
public:
    using Row = List<Ref<AStarNode>>;

    /// From "name:col#row#cellWid#cellHeight#cells" in the first line.
    explicit BinaryHeapsAStar(std::string str);

    int row = 0;
    int col = 0;
    Ref<AStarNode> startNode;
    Ref<AStarNode> endNode;
    Ref<AStarNode> nowNode;
    RefList<List<int>> mapArr = NewList();  // as built
    RefList<Row> astarMapArr = NewList();
    RefList<Row> initAstarMapArr = NewList();
    Ref<Row> openList = New<Row>();
    Ref<Row> closeList = New<Row>();
    int spend_time = 0;
    int way_length = 0;
    int cellWid = 0;
    int cellHeight = 0;
    float cellDistance = 0;

    void AddData(Vector3 nowPos);
    /// Frees a cell that was free at the start.
    void RemoveData(Vector3 nowPos);
    void UpdateMapData(Vector3 nowPos, Vector3 targetPos);
    bool CanMove(Vector3 nowPos);
    bool CanInitMove(Vector3 nowPos);
    bool CanGo(Ref<AStarNode> node);
    bool IsSamePoint(Vector3 nowPos, Vector3 targetPos);
    bool CheckOpenPoint(Vector3 targetPos);
    /// The cells from the first to the last; none when there is no way.
    Ref<Row> GetPathList(Vector3 nowPos, Vector3 targetPos);

    // The steps of the search.
    Ref<Row> wayfinding(int startY, int startX, int endY, int endX);
    void reset();
    void getAroundNode(Ref<AStarNode> centerNode, int aspect);
    int getH(Ref<AStarNode> node);
    void nodeLogic(Ref<AStarNode> node, Ref<AStarNode> centerNode, int addG);
    void Cleanup();

private:
    Ref<AStarNode> At(Vector3 position);
    Ref<AStarNode> At(int column, int line);
};
