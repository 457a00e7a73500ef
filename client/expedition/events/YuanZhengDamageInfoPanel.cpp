/*
 * Shows the same team with two sets of hit points, hp1s and hp2s, and lets the player pick which
 * set to keep. A tap only sends the pick; the marks move when a reply runs Show, which reads
 * selectNow again.
 */
#include "client/expedition/events/YuanZhengDamageInfoPanel.h"

#include "client/core/Any.h"
#include "client/expedition/map/Expedition.h"
#include "client/expedition/team/YuanZhengHeroCell.h"
#include "client/model/DataPool.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
constexpr int KeepCurrent = 0, KeepLast = 1;

void ShowTeam(const RefList<YuanZhengHeroSimpleCell>& cells, const Ref<List<int>>& hps, bool shown) {
    Ref<List<int>> team = Data().yuanzhengModel->heroIndexs;
    // The shorter list sets the limit, and a team that is not shown counts as 0, which hides all
    // its cells.
    int count = shown ? std::min(team->Count(), hps->Count()) : 0;
    for (int i = 0; i < cells->Count(); ++i) {
        cells->At(i)->GetNode()->Active(i < count);
        if (i < count) cells->At(i)->Create(team->At(i), true, true, hps->At(i));
    }
}
}

void YuanZhengDamageInfoPanel::OnStart() {
    OnClick(Bind(this, &YuanZhengDamageInfoPanel::BtnClick), imgChoose, imgChoose0);
    listening.Add({Opcodes::RESPONSE_YUANZHENG, Opcodes::RESPONSE_YUANZHENG_BUZHEN},
                  Bind(this, &YuanZhengDamageInfoPanel::Show));
    Show({});
}

void YuanZhengDamageInfoPanel::Show(Value) {
    Ref<YuanZhengModel> run = Data().yuanzhengModel;
    groupNow->Active(true);
    groupLast->Active(run->resetBattleTime != 0);
    // One survivor is enough: {0, 30, 0} shows the second set, {0, 0} hides it.
    bool survived = Any(run->hp2s, [](int hp) { return hp > 0; });
    group1->Active(survived);
    ShowTeam(herosNow, run->hp1s, true);
    ShowTeam(herosLast, run->hp2s, survived);

    // Each side shows either its button or its mark. With selectNow at 1, imgChoose and
    // imgChoosed0 are visible, so only the other set can be picked.
    bool keepsLast = run->selectNow != KeepCurrent;
    imgChoose->Active(keepsLast);
    imgChoosed->Active(!keepsLast);
    imgChoose0->Active(!keepsLast);
    imgChoosed0->Active(keepsLast);
}

void YuanZhengDamageInfoPanel::BtnClick(Ref<Node> clicked) {
    // The suffix misleads: imgChoose sends 0 and imgChoose0 sends 1.
    Expedition::Ask(YuanZhengPacket::OPERATE_SLECT_HP, clicked == imgChoose ? KeepCurrent : KeepLast);
}
