#pragma once

#include "client/ui/BasePanel.h"

class JiaYuanHeroCell;
class JiaYuanHeroTalkController;
class JiaYuanHeroWalkController;
class JiaYuanModel;
class JiaYuanZhuangBanMenu;
class JiaYuanZhuangBanStage;
class StaticJiaYuanZhuWuVo;

/// The inside of a house, with its furniture and its residents. A visitor has none of the buttons.
class PANEL(JiaYuanHousePanel, "UI/JiaYuanPanel/JiaYuanHousePanel/JiaYuanHousePanel") JiaYuanHousePanel
    : public BasePanel {
public:
    int type = 0;  // `Home::OWN` or `Home::VISITED`
    Ref<JiaYuanModel> nowModel;
    Ref<StaticJiaYuanZhuWuVo> staticZhuWuVo;
    std::string lastHeroId;  // the residents that are drawn
    bool zhuangbanmode = false;
    CHILD Ref<Node> groupBtns;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnRuZhu;
    CHILD Ref<Node> btnShop;
    CHILD Ref<Node> btnLevelUp;
    CHILD Ref<Node> btnZhuangBan;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtExp;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtRMB;
    CHILD_OR_NONE Ref<TweenPosition> room;  // moves up to make place for the menu
    CHILD Ref<JiaYuanZhuangBanStage> zhuangban;
    CHILD Ref<JiaYuanZhuangBanMenu> zhuangBanMenu;
    CHILD Ref<JiaYuanHeroTalkController> talkController;
    CHILD Ref<JiaYuanHeroWalkController> walkController;
    CHILDREN(6) RefList<JiaYuanHeroCell> heros;
    CHILD Ref<Node> groupHero;
    CHILD Ref<Node> notchField;

    void SuperAwake() override;
    void OnStart() override;
    void ClickCloseBg(Ref<Node> clicked) override;
    void Remove() override;
    void Create(int type);
    void ShowView(Value message);
    void UpdateRoleVo(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnCloseZhuangBanMenu();

private:
    void OnLinked(Value);
    void ShowResidents();
    void AskLevelUp();
    void LevelUp(Value);
    void SetDecorating(bool decorating);
};

/// Keeps what a level costs, for downloaded templates. It draws nothing.
class JiaYuanLevelUpPanel : public BasePanel {
public:
    int type = 0;  // the building
    int64_t gold = 0;
    int64_t exp = 0;

    void Create(int type, int64_t gold, int64_t exp);
    void ShowView();
};
