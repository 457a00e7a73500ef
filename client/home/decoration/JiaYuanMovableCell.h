#pragma once

#include "client/core/Listening.h"
#include "engine/prelude.h"
#include "engine/ui/DragItem.h"

class JiaJuVo;
class JiaYuanDepthTool;
class JiaYuanItemClearObj;
class JiaYuanModel;
class JiaYuanZhuangBanObj;
class JiaYuanZhuangBanStage;
class StaticJiaYuanZhuangBanVo;

/// A piece of furniture in a home. Its owner carries it to free cells of the grid.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanZhuangBan/JiaYuanMovableObj") JiaYuanMovableCell : public DragItem {
public:
    /// Both coordinates of a piece that stands nowhere yet.
    static constexpr float NOWHERE = -2147483648.0f;

    Ref<JiaYuanZhuangBanStage> stage;
    Ref<StaticJiaYuanZhuangBanVo> staticZhuangBanVo;
    Ref<JiaJuVo> jiaJuVo;
    Ref<JiaYuanModel> nowModel;  // none in the street
    bool small = false;          // a miniature
    bool movable = true;
    bool clickable = true;
    Vector3 initPos;                                // where it goes back to
    Vector2 nowPos;                                 // its first cell
    Ref<List<Vector2>> canPlaceBlocks = NewList();  // the free cells below it
    Ref<List<Vector2>> blocks = NewList();          // the tiles below it, seen from the piece
    RefList<JiaYuanZhuangBanObj> blocksWidget = NewList();
    CHILD Ref<Node> groupBlocks;
    CHILD Ref<Image> icon;
    CHILD Ref<Node> groupBtn;
    CHILD Ref<Node> btnRemove;
    Ref<JiaYuanItemClearObj> clearObj;
    Ref<TouchArea> box;
    Ref<JiaYuanDepthTool> depthTool;

    void Create(Ref<JiaYuanZhuangBanStage> stage, Ref<StaticJiaYuanZhuangBanVo> row, Ref<JiaJuVo> record,
                Ref<JiaYuanModel> home, bool small);
    void ShowView();
    bool IsPlaced();
    /// A piece that allows neither lets touches through.
    void Allow(bool move, bool click);
    /// Shows or removes the tiles below the piece.
    void ChangeSelect(bool selected);
    /// The stage found room: the server hears of it at once.
    void ApplyPos(Vector3 position);
    void ResetPos();
    void DestroyItem();
    void HideBtn(Value clicked);
    void BtnClick(Ref<Node> clicked);

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;
    void OnClick() override;
    void OnDragStart() override;
    void OnDragMove(Vector2 step) override;
    void OnDragRelease() override;

private:
    Ref<Node> ShowPicture();
    void ShowDepth();
    void SetDepth(int x, int y, int layer);
    void ScheduleExpiry();
    void Expire(Value);
    void Clear();
    void Leave(int operate);
    void ColorBlocks(bool fits);

    Listening listening;
};
