#pragma once

#include "engine/prelude.h"

/// Finds ways over a grid of free and blocked cells, for scripts. Positions lie in the world's x and z.
class AStarPath : public Object {
public:
    class Map : public Object {
    public:
        int Width = 0;
        int Height = 0;
        // 1 for blocked; the cell (x, z) stands at x * Height + z.
        Ref<List<int>> initData = NewList();  // as built
        Ref<List<int>> MapData = NewList();   // as it is now
    };

    /// A cell that the search has reached.
    class Node : public Object {
    public:
        int X = 0;
        int Y = 0;     // along z
        double H = 0;  // steps from the start
        double G = 0;  // the straight way to the target
        double F = 0;
        Ref<Node> Paraent;
    };

    /// From "xNum#yNum#cellWid#cellHeight#cells".
    explicit AStarPath(std::string str);

    Ref<Map> map;
    Ref<Node> startNode;
    Ref<Node> endNode;
    Ref<Node> lastNode;
    RefList<Node> openList = NewList();
    RefList<Node> closeList = NewList();
    RefList<Node> moveList = NewList();
    int xNum = 0;
    int yNum = 0;
    int cellWid = 0;
    int cellHeight = 0;
    int width = 0;
    int height = 0;
    float cellDistance = 0;

    void AddData(Vector3 nowPos);
    void ResetMapData();
    bool CanMove(Vector3 nowPos);
    bool CanMove(int x, int z);
    bool CanInitMove(Vector3 nowPos);
    bool CanGo(Ref<Node> node);
    bool IsSamePoint(Vector3 nowPos, Vector3 targetPos);
    bool CheckOpenPoint(Vector3 targetPos);
    /// The cells to walk over; none when the target cannot be reached.
    RefList<Node> GetPathList(Vector3 nowPos, Vector3 targetPos);
    Vector3 GetCanMovePoint(Vector3 hitPoint, Vector3 targetPoint);

    // The steps of the search.
    bool HasBarrier(Ref<Node> startN, Ref<Node> endN);
    void Find(Ref<Node> start, Ref<Node> end);
    void SetFG(Ref<Node> node);
    void StartFind();
    RefList<Node> GetMoveList();
    bool IsCanGoto(Ref<Node> node);
};
