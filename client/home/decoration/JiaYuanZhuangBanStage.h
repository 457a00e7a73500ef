#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class JiaJuVo;
class JiaYuanModel;
class JiaYuanMovableCell;
class JiaYuanZhuangBanObj;
class JieQuRoleVo;
class Map;
class StaticJiaYuanZhuangBanVo;
class Template;

/// The floor of a home with the furniture on it, and the grid that shows while the player arranges it. Rows run down
/// the screen, each further to the left than the one above.
class JiaYuanZhuangBanStage : public ListeningComponent {
public:
    int limit = 9999;               // of the room that the furniture may take
    int width = 40;                 // what a row counts for in the drawing order
    int heigth = 40;                // the rows that a map may have
    RefList<Map> maps = NewList();  // one a layer
    Ref<Template> mapObj;
    CHILD Ref<Node> stage;    // holds the tiles
    CHILD Ref<Node> tsJiaJu;  // holds the furniture; lies exactly on `stage`
    float blockWidth = 5;
    float blockHeigth = 3;
    float tan = 0.3f;
    RefList<JiaYuanMovableCell> cells = NewList();
    RefList<JiaYuanMovableCell> tempCells = NewList();  // never put down yet
    // By row, then by column.
    Ref<MyDictionary<int, Ref<MyDictionary<int, Ref<JiaYuanZhuangBanObj>>>>> mapWidget =
        New<MyDictionary<int, Ref<MyDictionary<int, Ref<JiaYuanZhuangBanObj>>>>>();
    RefList<JiaYuanZhuangBanObj> selected = NewList();  // the highlighted tiles
    Ref<JiaYuanMovableCell> nowDragCell;
    Ref<JiaYuanModel> nowModel;
    Ref<JieQuRoleVo> nowJieQuVo;  // in the street, instead of `nowModel`
    int type = 0;                 // `Home::YARD` or `Home::INTERIOR`
    bool ZhuangBanMode = false;

    void OnCreate() override;
    void Create(Ref<JiaYuanModel> home, int type);
    /// A neighbour's furniture in miniature, without tiles.
    void Create(Ref<JieQuRoleVo> neighbour, int type);
    /// Builds the stage anew without ending the player's arranging.
    void Rebuild(Ref<JiaYuanModel> home, int type);
    /// Lets the player arrange the furniture, or ends that.
    void SetEnable(bool enable);
    void RemoveCell(Ref<JiaYuanMovableCell> piece);
    /// The free cells below a piece's tiles; the player sees them light up.
    Ref<List<Vector2>> PlacedJugement(Ref<List<Vector2>> blocks, Vector3 position, int layer);
    Ref<List<Vector2>> CalculateCanPlacedBlocks(Ref<List<Vector2>> blocks, Vector3 position, int layer);
    void StartDrag(Ref<JiaYuanMovableCell> piece);
    void EndDrag(Ref<JiaYuanMovableCell> piece);
    /// The middle of a cell; nothing for one without a tile.
    Vector3 GetMapPos(int x, int y);
    /// The middle of every cell, by row and then by column; for scripts.
    PROPERTY Ref<MyDictionary<int, Ref<MyDictionary<int, Vector3>>>> mapWidgetPos();
    /// Gives all cells below a placed piece that state.
    void SetCells(Ref<JiaYuanMovableCell> piece, int state);

private:
    void Build(int type);
    void initConfig();
    void InitMap();
    void ShowView();
    void AddPiece(Ref<JiaJuVo> record);
    /// None for a piece that this version cannot show.
    Ref<StaticJiaYuanZhuangBanVo> RowOf(Ref<JiaJuVo> record);
    Ref<JiaYuanMovableCell> MakePiece(Ref<StaticJiaYuanZhuangBanVo> row, Ref<JiaJuVo> record, Vector3 position);
    void JiaYuanZhuangBanUp(Value row);
    void OnResult(Value);
    void OnHome(Value);
    /// Whether the player's furniture stands where the server has it.
    bool StandsAsRecorded();
    bool HasRoom();
    bool HasCopy(int id);
    void ResetMap();
    Ref<Map> MapOf(int layer);
    Ref<JiaYuanZhuangBanObj> TileAt(int x, int y);
    Vector3 MiddleOf(int x, int y);
    Vector2 CalculateBlock(Vector2 point);

    bool leftItem = false;  // in a visited home, and the server has not answered yet
    bool undone = false;    // moves were taken back
};
