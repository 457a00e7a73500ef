#pragma once

#include "client/ui/BasePanel.h"

class ChatPanel;
class GameLevelPanel;

/// The chat at full height over the stage map, whose battle buttons it repeats.
class PANEL(ChatMaxPanel, "UI/ChatPanel/ChatMaxPanel") ChatMaxPanel : public BasePanel {
public:
    CHILD Ref<ChatPanel> chatPn;
    CHILD Ref<Node> btnAttack;
    CHILD Ref<Node> btnLianXuTiaoZhan;
    CHILD Ref<Node> btnLianXuTiaoZhanCancel;
    CHILD Ref<Node> btnQuickBattle;
    CHILD Ref<Node> btnGongLve;
    CHILD Ref<Node> btnSaveLog;  // on the test platform only
    // One of these is shown.
    CHILD Ref<Node> objAttack;
    CHILD Ref<Node> objLianXuTiaoZhan;
    CHILD Ref<Node> objLianXuTiaoZhanCancel;
    CHILD Ref<Label> numLianXu;  // challenges left in the series
    CHILD Ref<Widget> bg;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    Ref<GameLevelPanel> gameLevelPanel;
    Callback<void()> onCloseCallBack;

    void Create(Callback<void()> closed);
    void ShowTitle(Value);
    void ChangeLianXuState(Value);
    void BtnClick(Ref<Node> clicked);
    void AttackClick();
    /// Follows the stage map, which has just started a series of challenges or told why not.
    void LianXuTiaoZhan();
    /// The second question before a quick battle, with the day's count.
    void ConFirmBattle(Value);
    void OnStart() override;
    void Remove() override;

private:
    void ShowOnly(Ref<Node> group);
    void AskForQuickBattle();
    void AskAgain(Value);
    void StartQuickBattle(Value);
};
