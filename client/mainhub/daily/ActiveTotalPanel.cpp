#include "client/mainhub/daily/ActiveTotalPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticXinShouJingYanPool.h"
#include "client/core/SeenToday.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/ServerTime.h"
#include "client/events/offers/XiaoFeiFanLiPanel.h"
#include "client/mainhub/Entrances.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/Active15Model.h"
#include "client/model/Active7Model.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/BossHuoDongModel.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DaTiModel.h"
#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/model/LaoQuVo.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/TeHuiModel.h"
#include "client/model/XinYuanModel.h"
#include "client/model/XinYunBoxModel.h"
#include "client/model/XingShouJingYanModel.h"
#include "client/model/ZhanLingModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/ads/ChaoZhiLiBaoPanel.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"

namespace {
constexpr int Columns = 3;

/// The entries that only open a panel.
const std::pair<std::string_view, PANEL_ID> targets[] = {
    {"btnShouChong", PANEL_ID::NewShouChongPanel},
    {"btnLeiChong", PANEL_ID::LeiChongPanel},
    {"btnZhanLing", PANEL_ID::ZhanLingPanel},
    {"btnChengZhanJiJin", PANEL_ID::ChengZhanJiJin},
    {"btnXueJingUp", PANEL_ID::XueJingUpPanel},
    {"btnLaXiangDuiHuan", PANEL_ID::LaXiangExchangePanel},
    {"btnDoubleSystem", PANEL_ID::DoubleSystemPanel},
    {"btnQianDao", PANEL_ID::QianDaoPanel},
    {"btnActive15", PANEL_ID::Active15PanelMenu},
    {"btnActive30", PANEL_ID::Active30Panel},
    {"btnDaTiHuoDong", PANEL_ID::DaTiPanel},
    {"btnActive7", PANEL_ID::Active7Panel},
    {"btnBossHuoDong", PANEL_ID::BossHuoDongPanel},
    {"btnXinShouJingYan", PANEL_ID::XinShouJingYanPanel},
    {"btnLaoQuReward", PANEL_ID::LaoQuQianDaoPanel},
    {"btnMoNiZhan", PANEL_ID::MoNiZhanPanel},
    {"btnJiZi", PANEL_ID::JiZiPanel},
    {"btnShuangMianBoss", PANEL_ID::ShuangMianBossPanel},
    {"btnGongLve", PANEL_ID::GongLvePanel},
    {"btnZhiChong", PANEL_ID::ChongZhiPanel},
    {"btnTaoZhuangDuiHuan", PANEL_ID::EquipChangePanel},
    {"btnZhuangBeiLiBao", PANEL_ID::ZhuangBeiLiBaoPanel},
    {"btnZhengYiLiBao", PANEL_ID::ZhengYiLiBaoPanel},
    {"btnXinYuan", PANEL_ID::XinYuanPanel},
    {"btnSSLiBao", PANEL_ID::SSLiBaoPanel},
    {"btnSSsuiJiLiBao", PANEL_ID::SSsuiJiLiBaoPanel},
    {"btnGuangGao", PANEL_ID::GuangGaoPanel},
    {"btnPackage", PANEL_ID::PackagePanel},
    {"btnRank", PANEL_ID::RankingPanel},
    {"btnFriend", PANEL_ID::FriendPanel},
    {"btnEmail", PANEL_ID::EMAILPANEL},
};
}

void ActiveTotalPanel::OnCreate() {
    ContainerHeight = static_cast<float>(Container2->Parent()->Parent()->Get<Widget>()->Height() - 20);
    strZhenYingZhan1 = strZhenYingZhan2 = Tr("dishiyipi0123");
    for (const Ref<Node>& group : {widgetContainer->GetNode(), Container2, Container3})
        for (int i = 0; i < group->ChildCount(); ++i) OnClick(Bind(this, &ActiveTotalPanel::BtnClick), group->Child(i));
    listening.Add({Opcodes::RESPONSE_ACTIVE15, Opcodes::RESPONSE_WEIMIANZHAN_DATA, Opcodes::RESPONSE_CHONGZHI,
                   Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_XINGSHOUJINGYAN, Opcodes::RESPONSE_LAOQU_REWARD,
                   Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_ACTIVEXUEJING, Opcodes::RESPONSE_MONIZHAN,
                   Opcodes::RESPONSE_BOSS_HUODONG_DATA},
                  Bind(this, &ActiveTotalPanel::UpdateBtnState));
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &ActiveTotalPanel::UpdateChongZhiPt));
    listening.Add(Opcodes::RESPONSE_ACTIVE15, Bind(this, &ActiveTotalPanel::UpdateActive15Pt));
    listening.Add(Opcodes::RESPONSE_ACTIVE30, Bind(this, &ActiveTotalPanel::UpdateActive30Pt));
    listening.Add(Opcodes::RESPONSE_ZHANLING, Bind(this, &ActiveTotalPanel::UpdateZhanLingPt));
    listening.Add(Opcodes::RESPONSE_XINGSHOUJINGYAN, Bind(this, &ActiveTotalPanel::UpdateXinShouJingYanPt));
    listening.Add(Opcodes::RESPONSE_ACTIVE7, Bind(this, &ActiveTotalPanel::UpdateActive7Pt));
    listening.Add({Opcodes::RESPONSE_BOSS_HUODONG_DATA, Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO},
                  Bind(this, &ActiveTotalPanel::UpdateBossHuoDongPt));
    listening.Add({Opcodes::RESPONSE_BOSS_HUODONG_DATA2, Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO2},
                  Bind(this, &ActiveTotalPanel::UpdateShuangMianBossPt));
    listening.Add(Opcodes::RESPONSE_LAOQU_REWARD, Bind(this, &ActiveTotalPanel::UpdateLaoQuRewardPt));
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN, Bind(this, &ActiveTotalPanel::UpdateZhenYingZhanPt));
    listening.Add(Opcodes::RESPONSE_MONIZHAN, Bind(this, &ActiveTotalPanel::UpdateMoNiZhanPt));
    listening.Add(Opcodes::RESPONSE_JIZI, Bind(this, &ActiveTotalPanel::UpdateJiZiPt));
    listening.Add(Opcodes::RESPONSE_FRIEND_IFNO, Bind(this, &ActiveTotalPanel::UpdateFriendPt));
    listening.Add(Opcodes::RESPONSE_EMAIL, Bind(this, &ActiveTotalPanel::UpdateEmailPt));
    listening.Add(Opcodes::RESPONSE_XINYUAN, Bind(this, &ActiveTotalPanel::UpdateXinYuanPt));
    listening.Add(Opcodes::RESPONSE_TEHUI_REWARD, Bind(this, &ActiveTotalPanel::OnTeHuiReward));
    listening.Add(Opcodes::RESPONSE_XINYUN_BOX, Bind(this, &ActiveTotalPanel::OnXinYunBox));
    listening.Add(Opcodes::RESPONSE_GUANGGAO, Bind(this, &ActiveTotalPanel::UpdateGuangGaoPt));
}

void ActiveTotalPanel::EnterPanel() {
    UpdateBtnState({});
    UpdateChongZhiPt({});
    UpdateDaTiHuoDongPt({});
    UpdateActive15Pt({});
    UpdateActive30Pt({});
    UpdateZhanLingPt({});
    UpdateXinShouJingYanPt({});
    UpdateActive7Pt({});
    UpdateBossHuoDongPt({});
    UpdateShuangMianBossPt({});
    UpdateLaoQuRewardPt({});
    UpdateZhenYingZhanPt({});
    UpdateMoNiZhanPt({});
    UpdateJiZiPt({});
    UpdateFriendPt({});
    UpdateEmailPt({});
    UpdateXinYuanPt({});
    OnXinYunBox({});
    OnTeHuiReward({});
    UpdateGuangGaoPt({});
}

void ActiveTotalPanel::OnFrame() {
    bool warAhead = Data().GetServerTime() < Data().zhenYingModel->zhenYingData->startTime;
    txtZhenYingZhan->SetText(warAhead ? strZhenYingZhan1 : strZhenYingZhan2);
    auto countDown = [](const Ref<Label>& label, int64_t end) {
        if (end > 0) label->SetText(AITool::GetCountDownString2(end));
    };
    countDown(txtZhuangBeiLiBaoTime, zhuangBeiLiBaoTime);
    countDown(txtZhengYiLiBaoTime, zhengYiLiBaoTime);
    countDown(txtXinYuanTime, xinYuanEndTime);
    countDown(txtSSLiBaoTime, sslibaoTargetTime);
    countDown(txtSSsuiJiLiBaoTime, ssSuiJilibaoTargetTime);
}

// ---- entries

void ActiveTotalPanel::UpdateBtnState(Value) {
    if (!GetNode()->Active()) return;
    FillStrip();
    FillGrid();
    Show();
}

void ActiveTotalPanel::FillStrip() {
    constexpr int Gap = 15;
    const PayModel& pay = *Data().payModel;
    const ZhanLingModel& pass = *Data().zhanLingModel;
    const bool firstPacksLeft = pay.shouChongIndex < 3 || pay.qiRiIndex < 7;
    RefList<Widget> strip = NewList();
    auto offer = [&](const Ref<Widget>& entry, bool shown) {
        entry->GetNode()->Active(shown);
        if (shown) strip->Add(entry);
    };
    offer(btnShouChong, firstPacksLeft);
    offer(btnLeiChong, pay.rmb >= 1 && !firstPacksLeft);
    offer(btnYueKa, true);
    offer(btnZhanLing, Data().GetServerTime() < pass.nowDisapearTime && !pass.cells->IsEmpty());
    UITool::SetWidgetCenter(widgetContainer, strip, true, Gap);
}

void ActiveTotalPanel::FillGrid() {
    constexpr int AnyKind = -1;
    DataPool& data = Data();
    const PayModel& pay = *data.payModel;
    ActiveXueJingModel& events = *data.activeXueJingModel;
    const int64_t now = data.GetServerTime();
    auto within = [now](int64_t start, int64_t end) { return start <= now && now <= end; };
    auto running = [](const auto& event) { return ServerTime::IsBetween(event.startTime, event.endTime); };
    auto offer = [this](const Ref<Node>& entry, bool shown) {
        entry->Active(shown);
        if (shown) activeBtnLst->Add(entry);
    };

    zhuangBeiLiBaoTime = data.chuFaLiBaoModel->GetZhuangBeiLiBaoTime();
    zhengYiLiBaoTime = data.chuFaLiBaoModel->GetZhengYiLiBaoTime();
    xinYuanEndTime = now < data.xinYuanModel->endTime ? data.xinYuanModel->endTime : 0;
    sslibaoTargetTime = data.chuFaLiBaoModel->GetSSLiBaoTime();
    ssSuiJilibaoTargetTime = data.chuFaLiBaoModel->GetssSuiJiLiBaoTime();

    activeBtnLst->Clear();
    offer(btnXiaoFeiFanLi, within(pay.ljxfStartTime, pay.ljxfEndTime));
    offer(btnTeHuiActive, within(data.teHuiModel->startTime, data.teHuiModel->endTime));
    offer(btnLuckyBox, within(data.xinYunBoxModel->startTime, data.xinYunBoxModel->endTime));
    activeBtnLst->Add(btnChengZhanJiJin);
    offer(btnXueJingUp, running(events));
    offer(btnLaXiangDuiHuan, running(events));
    offer(btnDoubleSystem, events.DoubleSystem(AnyKind));
    offer(btnQianDao, pay.lastQianDaoDay < 7);
    offer(btnActive15, now < data.active15Model->EndTime());
    activeBtnLst->Add(btnActive30);
    offer(btnDaTiHuoDong, running(*data.datiModel));
    offer(btnActive7, running(*data.active7Model));
    offer(btnBossHuoDong, running(*data.bossHuoDongModel));
    offer(btnXinShouJingYan,
          data.xingshouJingYanModel->hadGetRewards->Count() < Tables().staticXinShouJingYanPool->datapool->Count());
    offer(btnLaoQuReward, data.laoquVo->openLaoQuReward && data.laoquVo->rewardTimes < 15);
    offer(btnZhenYingZhan, now < data.zhenYingModel->zhenYingData->endTime);
    offer(btnMoNiZhan, data.moNiZhanModel->week >= 2 && data.moNiZhanModel->week <= 4);
    offer(btnJiZi, ServerTime::IsBetween(events.jiziStartTime, events.jiziEndTime));
    offer(btnShuangMianBoss, ServerTime::IsBetween(events.shuangmianBossStartTime, events.shuangmianBossEndTime));
    offer(btnGongLve, !GameMain::instance->inReview);
    activeBtnLst->Add(btnZhiChong);
    activeBtnLst->Add(btnTaoZhuangDuiHuan);
    offer(btnChaoZhiLiBao, true);
    offer(btnZhuangBeiLiBao, zhuangBeiLiBaoTime >= 1);
    offer(btnZhengYiLiBao, zhengYiLiBaoTime >= 1);
    offer(btnXinYuan, xinYuanEndTime > 0);
    offer(btnSSLiBao, sslibaoTargetTime >= 1);
    offer(btnSSsuiJiLiBao, ssSuiJilibaoTargetTime >= 1);
    offer(btnGuangGao, StageRules::Passed(StageRules::VideoStage));
}

void ActiveTotalPanel::Show() {
    for (int i = 0; i < activeBtnLst->Count(); ++i) activeBtnLst->At(i)->Position(CalcPos(i));
    SetContainerHeight();
}

Vector3 ActiveTotalPanel::CalcPos(int index) {
    column = index % Columns + 1;
    row = index / Columns + 1;
    return {firstObjPos.x + leftRightDis * static_cast<float>(column - 1),
            firstObjPos.y - upDownDis * static_cast<float>(row - 1), 0};
}

void ActiveTotalPanel::SetContainerHeight() {
    constexpr float Margin = 10;
    float entryHeight = static_cast<float>(Container2->Child(0)->Get<Widget>()->Height());
    height =
        std::max(ContainerHeight, upDownDis * static_cast<float>(row - 1) - firstObjPos.y + entryHeight / 2 + Margin);
    Container2->Get<Widget>()->Height(static_cast<int>(height));
}

void ActiveTotalPanel::BtnClick(Ref<Node> entry) {
    const std::string name = entry->Name();
    if (name == "btnYueKa") {
        Entrances::OpenCards();
    } else if (name == "btnXiaoFeiFanLi") {
        if (auto rebate = Panels().Open<XiaoFeiFanLiPanel>()) rebate->Create(0);
    } else if (name == "btnChaoZhiLiBao") {
        if (auto packs = Panels().Open<ChaoZhiLiBaoPanel>()) packs->Create(1);
        ptChaoZhi->Active(false);
    } else if (name == "btnTeHuiActive") {
        Panels().Create(PANEL_ID::TeHuiGiftPanel);
        MarkSeen(RedPointTool::TeHuiSeen, Opcodes::RESPONSE_TEHUI_REWARD);
    } else if (name == "btnLuckyBox") {
        Panels().Create(PANEL_ID::LuckyBoxPanel);
        MarkSeen(RedPointTool::LuckyBoxSeen, Opcodes::RESPONSE_XINYUN_BOX);
    } else if (name == "btnZhenYingZhan") {
        if (StageRules::Passed(Entrances::CampWarStage)) Entrances::OpenCampWar();
        else Tip(Tr("dishiyipi0125"));
    }
    for (auto [target, panel] : targets)
        if (target == name) Panels().Create(panel);
}

void ActiveTotalPanel::MarkSeen(std::string word, int message) {
    MarkSeenToday(word);
    Events().CallEvent(message, {});
}

// ---- dots

void ActiveTotalPanel::UpdateChongZhiPt(Value) {
    ptShouChong->Active(Dots().blShouChong);
    ptChongZhi->Active(Dots().blLeiChong);
    ptYueKa->Active(Dots().blYueKa);
    ptFanLi->Active(Dots().blFanLi);
    ptJiJin->Active(Dots().blJiJin);
    ptQianDao->Active(Dots().blQianDao);
    ptZhiChong->Active(Dots().blVip);
    ptChaoZhi->Active(RedPointTool::ChaoZhi());
}

void ActiveTotalPanel::UpdateDaTiHuoDongPt(Value) { ptDaTiHuoDong->Active(Dots().blDati); }
void ActiveTotalPanel::UpdateActive15Pt(Value) { ptActive15->Active(Dots().blActive15); }
void ActiveTotalPanel::UpdateActive30Pt(Value) { ptActive30->Active(Dots().blActive30); }
void ActiveTotalPanel::UpdateZhanLingPt(Value) { ptZhanLing->Active(Dots().blZhanLing); }
void ActiveTotalPanel::UpdateXinShouJingYanPt(Value) { ptXinShouJingYan->Active(Dots().blXinShouJingYan); }
void ActiveTotalPanel::UpdateActive7Pt(Value) { ptActive7->Active(Dots().blActive7); }
void ActiveTotalPanel::UpdateBossHuoDongPt(Value) { ptBossHuoDong->Active(Dots().blHuoDongBoss); }
void ActiveTotalPanel::UpdateShuangMianBossPt(Value) { ptShuangMianBoss->Active(Dots().blShuangMianHuoDongBoss); }
void ActiveTotalPanel::UpdateLaoQuRewardPt(Value) { ptLaoQuReward->Active(Dots().blLaoQu); }
void ActiveTotalPanel::UpdateZhenYingZhanPt(Value) { ptZhenYingZhan->Active(Dots().blZhenYingZhan); }
void ActiveTotalPanel::UpdateMoNiZhanPt(Value) { ptMoNiZhan->Active(Dots().blMoNiZhan); }
void ActiveTotalPanel::UpdateJiZiPt(Value) { ptJiZi->Active(Dots().blJiZi); }
void ActiveTotalPanel::UpdateFriendPt(Value) { ptFriend->Active(Dots().blFriend); }
void ActiveTotalPanel::UpdateEmailPt(Value) { ptEmail->Active(Dots().blYouXiang); }
void ActiveTotalPanel::UpdateXinYuanPt(Value) { ptXinYuan->Active(Dots().blXinYuan); }
void ActiveTotalPanel::OnXinYunBox(Value) { ptLuckyBox->Active(RedPointTool::LuckyBox()); }
void ActiveTotalPanel::OnTeHuiReward(Value) { ptTeHui->Active(RedPointTool::TeHuiLiBao()); }

void ActiveTotalPanel::UpdateGuangGaoPt(Value) {
    constexpr int VideosADay = 5, Voucher = 4300038, VouchersWorthSpending = 100;
    ptGuangGao->Active(Data().guangGaoModel->seeTimes < VideosADay ||
                       Data().packageModel->GetItemNumByTemplateId(Voucher) >= VouchersWorthSpending);
}
