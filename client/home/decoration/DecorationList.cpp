/*
 * Fills, reads and draws lists of decorations for whichever screen owns the list. `Fill` packs the
 * rows three by three, and `At` later picks one decoration out of such a packed row. It keeps no
 * state, so the caller holds the list.
 */
#include "client/home/decoration/DecorationList.h"

#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/home/Home.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"
#include "engine/ui/ScrollView.h"

namespace {
constexpr int columns = 3;
}

void DecorationList::Fill(Ref<EndlessScrollView> list, std::string rowTemplate, RefList<StaticJiaYuanZhuangBanVo> rows,
                          bool fromTop) {
    // The lambda refers to the parameters themselves, so it must not outlive this call.
    ListTool::Refill(list, fromTop ? Scroll::ToStart : Scroll::KeepPosition,
                     [&] { GridRows::Add(list, rowTemplate, rows, columns, 0); });
}

Ref<StaticJiaYuanZhuangBanVo> DecorationList::At(Value row, int place) {
    return GridRows::At(row, place).As<StaticJiaYuanZhuangBanVo>();
}

void DecorationList::ShowIcon(Ref<Image> icon, Ref<StaticJiaYuanZhuangBanVo> row) {
    Home::ShowPicture(icon, "ZhuangBan/" + row->icon + "-1");
}

void DecorationList::ShowFootprint(Ref<Label> words, Ref<Sprite> picture, Ref<StaticJiaYuanZhuangBanVo> row) {
    // The text doubles as the name of the sprite, so each size in use needs a sprite called, say,
    // "2X1".
    std::string footprint = std::to_string(row->width) + "X" + std::to_string(row->height);
    words->SetText(footprint);
    picture->SpriteName(footprint);
}

void DecorationList::Hold(Ref<EndlessScrollView> list, Value dragging) {
    list->GetNode()->Get<ScrollView>()->Enabled(!dragging.Convert<bool>());
}
