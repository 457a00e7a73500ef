/*
 * Draws one kind of the figure dungeon as a bar that unfolds into its levels. Create takes the
 * kind, recalls the last challenged level from local storage and draws. The main button changes
 * the shared LaXiangFuBenPanel::NowType and announces it by an event, while a level button goes
 * through the FigureDungeon checks before the request is sent. The three level lists run in
 * parallel, so index i means level i + 1 in each.
 */
#include "client/expedition/dungeon/LaXiangFuBenBar.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/localStorage.h"
#include "client/expedition/dungeon/FigureDungeon.h"
#include "client/expedition/dungeon/LaXiangFuBenPanel.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"

namespace {
constexpr int LockedHeight = 180;
constexpr int LastKind = 3, LastLevel = 6;

struct Kind {
    const char* nameKey;
    const char* drops;
    const char* ground;
};
constexpr Kind kinds[] = {{"diwupi0054", "100-300", "laxiangtiaozhan (3)"},
                          {"laxiang0006", "400-900", "laxiangtiaozhan (11)"},
                          {"laxiang0003", "1000-1600", "laxiangtiaozhan (10)"}};

bool IsKnown(int kind) { return kind >= 1 && kind <= std::ssize(kinds); }

// Player and kind are both in the key: role 7 and kind 2 give 7#laxiangnandu#2.
std::string LevelKey(int kind) { return Data().roleVo->roleId + "#laxiangnandu#" + std::to_string(kind); }
}

std::string LaXiangFuBenBar::GetDesc(int kind) { return IsKnown(kind) ? Tr(kinds[kind - 1].nameKey) : ""; }

std::string LaXiangFuBenBar::GetReward(int kind) { return IsKnown(kind) ? kinds[kind - 1].drops : ""; }

std::string LaXiangFuBenBar::GetSpriteName(int kind) { return IsKnown(kind) ? kinds[kind - 1].ground : ""; }

void LaXiangFuBenBar::OnCreate() {
    widget = GetNode()->Get<Widget>();
    for (const Ref<Node>& marker : *NanDuObjs) {
        btnAtkObjs->Add(marker->Find("plain")->Child(0));
        btnEftAtkObjs->Add(marker->Find("lit")->Child(0));
        // Count is read after the Add, so the first pair is named 1; BtnNanDu parses the level
        // back from this name.
        std::string level = std::to_string(btnAtkObjs->Count());
        btnAtkObjs->Last()->Name(level);
        btnEftAtkObjs->Last()->Name(level);
    }
}

void LaXiangFuBenBar::OnStart() {
    OnClick(Bind(this, &LaXiangFuBenBar::BtnChangeWid), btnTiaoZhan);
    // Level buttons are bound only where their group is active at the start.
    if (!groupAtk->Active()) return;
    for (int i = 0; i < NanDuObjs->Count(); ++i)
        OnClick(Bind(this, &LaXiangFuBenBar::BtnNanDu), btnAtkObjs->At(i), btnEftAtkObjs->At(i));
}

void LaXiangFuBenBar::Create(Value kind) {
    fubenType = kind.Convert<int>();
    // With nothing readable stored, nowNanDu keeps its value, which is 1 in a new bar.
    if (int stored; Number::TryInt(localStorage::getItem(LevelKey(fubenType)), stored)) nowNanDu = stored;
    Show();
}

bool LaXiangFuBenBar::IsLocked() { return Data().laxiangModel->difficulty < fubenType; }

void LaXiangFuBenBar::Show() {
    txtName->SetText(GetDesc(fubenType));
    txtReward->SetText(GetReward(fubenType));
    imgBg->SpriteName(GetSpriteName(fubenType));
    txtNanDu->SetText(Tr("fuben0006") + std::to_string(nowNanDu));
    AITool::SetImgGrey(btnTiaoZhan, IsLocked());
    if (!IsLocked()) return ShowLevels();
    groupAtk->Active(false);
    widget->Height(LockedHeight);
}

/// The level that the player has got to is lit; when all is cleared, the very last.
void LaXiangFuBenBar::ShowLevels() {
    bool cleared = fubenType < Data().laxiangModel->difficulty;
    bool endsAll = fubenType == LastKind && NanDuObjs->Count() == LastLevel;
    // With difficulty 2 and level 4, kind 2 lights level 4, while kind 1 is cleared and lights
    // none; the last kind with difficulty 4 and six markers lights level 6.
    int lit = !cleared ? Data().laxiangModel->level : endsAll ? LastLevel : 0;
    for (int level = 1; level <= NanDuObjs->Count(); ++level) {
        AITool::SetImgGrey(NanDuObjs->At(level - 1), !FigureDungeon::IsOpen(fubenType, level));
        btnAtkObjs->At(level - 1)->Active(level != lit);
        btnEftAtkObjs->At(level - 1)->Active(level == lit);
    }
}

void LaXiangFuBenBar::BtnChangeWid(Ref<Node>) {
    if (IsLocked()) return Tip(Tr("diwupi0056"));
    // Pressing kind 2 while NowType is 2 gives -1, so no kind is chosen; pressing kind 3 then
    // gives 3.
    LaXiangFuBenPanel::NowType = LaXiangFuBenPanel::NowType == fubenType ? -1 : fubenType;
    Events().CallEvent(GameEventTypeDefine::UpdateAchievement, fubenType);
}

void LaXiangFuBenBar::AllowChallenge(Value) { clicked = false; }

void LaXiangFuBenBar::BtnNanDu(Ref<Node> button) {
    int level = Number::ParseInt(button->Name());
    // MayChallenge comes first, so a refused tap leaves clicked false; exchange then sets it and
    // stops a second tap until AllowChallenge runs.
    if (!FigureDungeon::MayChallenge(fubenType, level) || std::exchange(clicked, true)) return;
    challenging.Open(Bind(this, &LaXiangFuBenBar::AllowChallenge));
    // Reports name the level as the bar was drawn, and in one language.
    Challenge::Begin(GetDesc(fubenType) + "难度" + std::to_string(std::exchange(nowNanDu, level)));
    FigureDungeon::Challenge(fubenType, level);
    localStorage::setItem(LevelKey(fubenType), std::to_string(level));
}
