#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class DropItem;
class StaticChongZhiVo;
class StaticChuFaLiBaoVo;

/// One pack of the weekly or the equipment offer.
class MeiZhouLiBaoBar : public ListeningComponent {
public:
    CHILDREN(3) RefList<DropItem> dropItems;
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Node> btnYiGouMai;
    CHILD Ref<Label> txtNowPrice;
    CHILD Ref<Label> txtVipPoint;
    int id = 0;  // of the pack
    Ref<StaticChuFaLiBaoVo> staticChuFaLiBaoVo;
    Ref<StaticChongZhiVo> staticChongZhiVo;
    int buyNum = 0;

    /// Gives each bar its pack, and hides those that are left over.
    static void Fill(RefList<MeiZhouLiBaoBar> bars, Ref<List<int>> packIds);

    void Create(int id);
    void ShowView(Value message);
    void OnPaySuccess(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
