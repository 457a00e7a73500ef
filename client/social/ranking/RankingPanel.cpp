/*
 * Asks the server for one ranking at a time and fills the list and the player's own row from the
 * answer. ChangeRank is the single way to a new request: it restores the saved scope, records the
 * type, sends the request and hides the old rows. ShowView brings them back when the answer for
 * that type is in the model. Tabs, scope buttons and the first start all go through ChangeRank.
 */
#include "client/social/ranking/RankingPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/ranking/RankingBar.h"
#include "client/social/ranking/RankingBossBar.h"
#include "client/social/ranking/RankingXueZhanBar.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
/// Where the device keeps a ranking's scope; empty for one that has no choice.
std::string ScopeKey(int type) {
    switch (type) {
        case RankPacket::MainRoleZhanLi: return "worldRank1";
        case RankPacket::GameLevel: return "worldRank2";
        case RankPacket::WuJing: return "worldRank3";
        case RankPacket::JJCJIFEN: return "worldRank4";
        case RankPacket::BOSS: return "worldRank5";
        case RankPacket::XUEZHAN: return "worldRank6";
        default: return "";
    }
}
}

int RankingPanel::nowRankType = 0;

void RankingPanel::OnStart() {
    AddRoleResPanel(1);
    selectGroup->callBack = Bind(this, &RankingPanel::ChangeRank);
    OnClick(Bind(this, &RankingPanel::BtnClick), btnWorldOn, btnWorldOff);
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &RankingPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &RankingPanel::OnRelink));
    // Uses nowType instead of a fixed ranking, so a choice that an opener made before the start is
    // kept.
    ChangeRank(nowType);
}

void RankingPanel::Remove() {
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
    Events().CallEvent(GameEventTypeDefine::CloseMainBtns, this);
}

void RankingPanel::ChangeRank(int type) {
    ShowBand(type);
    std::string key = ScopeKey(type);
    // Any stored text means all players. A ranking without a key falls back to the level band.
    bool all = !key.empty() && !localStorage::getItem(key).empty();
    worldRank = all ? RankPacket::RANKTYPE_ALL : RankPacket::RANKTYPE_NOW_LEVEL;
    btnWorldOn->Active(!all);
    btnWorldOff->Active(all);
    // Both are set before the request: rows read nowRankType when they are filled, and ShowView
    // compares the answer with nowType.
    nowRankType = nowType = type;
    selectGroup->SetIndex(type);
    Send<RankPacket>(type, worldRank);
    // The hidden list also marks a request without an answer, which OnRelink relies on.
    barScroller->GetNode()->Active(false);
    HideOwnRows();
}

void RankingPanel::OnRelink(Value) {
    // Asks again when no answer has arrived or the list came out empty; a filled list is left
    // alone.
    if (!barScroller->GetNode()->Active() || barScroller->datas->IsEmpty()) Send<RankPacket>(nowType, worldRank);
}

void RankingPanel::ShowBand(int type) {
    int width = type == RankPacket::XUEZHAN ? 20 : 10;
    // Whole division finds the start of the band: level 37 gives 30-39 at width 10 and 20-39 at
    // width 20. Level 0 is not shown, so the lowest band starts at 1.
    int low = std::max(Data().roleVo->level / width * width, 1);
    std::string band = FillMarks("^1-^2", {low, low + width - 1});
    txtLevel0->SetText(band);
    txtLevel1->SetText(band);
}

void RankingPanel::BtnClick(Ref<Node> clicked) {
    // The choice has to be stored before ChangeRank, which reads the scope back from the device.
    // An empty text stands for the level band.
    if (std::string key = ScopeKey(nowType); !key.empty()) localStorage::setItem(key, clicked == btnWorldOn ? "1" : "");
    ChangeRank(nowType);
}

void RankingPanel::HideOwnRows() {
    rankingMe->GetNode()->Active(false);
    rankingBossMe->GetNode()->Active(false);
    rankingXueZhanMe->GetNode()->Active(false);
}

void RankingPanel::ShowView(Value) {
    if (Data().rankModel->rankType != nowType) return;  // another panel asked for it
    Ref<RankRow> own = rankingMe;
    std::string path = "UI/RankingPanel/RankingBar";
    if (nowType == RankPacket::BOSS) {
        own = rankingBossMe;
        path = "UI/RankingPanel/RankingBossBar";
    } else if (nowType == RankPacket::XUEZHAN) {
        own = rankingXueZhanMe;
        path = "UI/RankingPanel/RankingXueZhanBar";
    }
    HideOwnRows();
    barScroller->GetNode()->Active(true);
    // The old rows go first, and Init follows once all entries are added.
    barScroller->Remove();
    for (const Ref<RankVo>& entry : *Data().rankModel->ranks) barScroller->AddChild(path, entry);
    barScroller->Init();
    own->GetNode()->Active(true);
    own->Create(Data().rankModel->meRank);
}
