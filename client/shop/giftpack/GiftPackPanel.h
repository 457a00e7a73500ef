#pragma once

#include "client/shop/PayTool.h"
#include "client/ui/BasePanel.h"

class DropItem;
class Figure;
class StaticChongZhiVo;
class StaticChuFaLiBaoVo;

/// The base of the popups that sell one gift pack while its window runs.
class GiftPackPanel : public BasePanel {
public:
    CHILDREN(4) RefList<DropItem> dropItems;
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Label> txtNowPrice;
    CHILD Ref<Label> txtVipPoint;
    Ref<StaticChuFaLiBaoVo> staticChuFaLiBaoVo;  // none when there is nothing to offer
    Ref<StaticChongZhiVo> staticChongZhiVo;
    int64_t targetTime = 0;  // the window's end

    /// When a pack's window ends, by the ids and start times of its family; `otherwise` when it is not among them.
    static int64_t WindowEnd(Ref<StaticChuFaLiBaoVo> pack, Ref<List<int>> ids, Ref<List<int64_t>> starts,
                             int64_t otherwise);
    /// Starts the payment, unless the window is over.
    static void BuyBefore(int64_t end, Ref<StaticChongZhiVo> product, PayButton button);

    /// Draws the pack from the models.
    virtual void ShowView(Value message) = 0;
    /// A store took a payment; the server may tell later.
    virtual void OnPaySuccess(Value);
    virtual void BtnClick(Ref<Node> clicked) = 0;

    void OnStart() override;

protected:
    /// The place of the family's first pack that is not bought; -1 when there is none.
    static int FirstUnbought(Ref<List<int>> ids);
    /// The animated title, in the player's language.
    static void PlayTitle(Ref<Figure> title);

    /// Its rewards and price. An id without a row shows nothing.
    void ShowPack(int packId);
    void ShowBought(bool bought, Ref<Node> mark);
    void OpenFirstReward();
};
