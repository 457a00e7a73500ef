/*
 * Declares the panel that shows the yard of one home and takes the player's touches on it.
 * `Create` is given the `type`, and `nowModel` holds the home on show. Both are members, as are
 * the hint flags and the built expansion, so two panels open at the same time keep their state
 * apart. The first private methods are for showing the home; those from `OnDragStart` on are for
 * input, requests and their answers.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

// Declaring these classes is enough while the header holds them only through `Ref` and `RefList`.
// Code that uses their members has to include their own headers.
class JiaYuanHeroCell;
class JiaYuanModel;
class JiaYuanNongTianCell;
class JiaYuanZhuangBanMenu;
class JiaYuanZhuangBanStage;
class SpineHeroView;
class StaticJiaYuanChongWuVo;
class StaticJiaYuanFeiQiuVo;
class StaticJiaYuanZhuWuVo;
class TouchArea;

/// The yard of a home with its buildings: the player's own, or one he visits. Both may be open at once.
class PANEL(JiaYuanPanel, "UI/JiaYuanPanel/JiaYuanPanel") JiaYuanPanel : public BasePanel {
public:
    int type = 0;  // `Home::OWN` or `Home::VISITED`
    Ref<JiaYuanModel> nowModel;
    Ref<StaticJiaYuanZhuWuVo> staticZhuWuVo;
    Ref<StaticJiaYuanFeiQiuVo> staticFeiQiuVo;
    Ref<StaticJiaYuanChongWuVo> staticChongWuVo;
    // Which hints are up.
    bool blTsNongTian = false;
    // Each flag belongs to this one panel, so a hint that is up in one home says nothing about
    // another home that is open.
    bool blTsZhuWu = false;
    bool blTsChongWu = false;
    bool blFeiQiu = false;
    Ref<SpineHeroView> heroView;  // the summoned figure
    int lastKuoJian = -1;         // the expansion that the stage was built for
    bool ifAddMap = false;

    // The yard.
    CHILD Ref<Node> bg;
    CHILD Ref<ClipPanel> scrollView;
    CHILD Ref<ClipPanel> softClip;
    CHILD Ref<Node> mapContainer;
    CHILD Ref<JiaYuanZhuangBanStage> zhuangBan;
    CHILD Ref<Node> btnHouse;
    CHILD Ref<Node> btnPet;
    CHILD Ref<Node> btnFarm;
    CHILD Ref<Node> btnMonument;
    RefList<TouchArea> boxes = NewList();  // off while the player decorates
    CHILD Ref<Image> imgHouse;
    CHILD Ref<Image> imgMonument;
    // Mind the names: this is a plain node, and the tween of the same hint is `twsFeiQiu`. For the
    // other three hints the `ts` field is itself the tween.
    CHILD Ref<Node> tsFeiQiu;
    Ref<TouchArea> boxFeiQiu;
    CHILD Ref<Label> txtFeiQiu;
    CHILDREN(6) RefList<JiaYuanNongTianCell> nongTianCell;
    CHILD Ref<JiaYuanHeroCell> chongwuCell;
    CHILD Ref<TweenScale> tsNongTian;
    CHILD Ref<TweenScale> tsZhuWu;
    CHILD Ref<TweenScale> tsChongWu;
    CHILD Ref<TweenScale> twsFeiQiu;
    CHILD Ref<Node> JiaYuanCountDownZhuWu;
    CHILD Ref<Node> JiaYuanCountDownNongTian;
    CHILD Ref<Node> JiaYuanCountDownFeiQiu;
    CHILD Ref<Node> JiaYuanCountDownChongWu;

    // Above it. A visitor has few of the buttons.
    CHILD Ref<Node> groupNormal;
    CHILD Ref<Node> notchField;
    CHILD Ref<Label> txtDianZan;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtRmb;
    CHILD Ref<Node> btnDianZan;
    CHILD Ref<Node> btnYiDianZan;
    // From here on a child may be absent from the layout. Test such a field before use, since the
    // same class serves the owner and the visitor.
    CHILD_OR_NONE Ref<Label> txtExp;
    CHILD_OR_NONE Ref<Label> txtName;
    CHILD_OR_NONE Ref<JiaYuanZhuangBanMenu> zhuangBanMenu;
    CHILD_OR_NONE Ref<Node> btnShop;
    CHILD_OR_NONE Ref<Node> btnZhuangBan;
    CHILD_OR_NONE Ref<Node> btnBaiFang;
    CHILD_OR_NONE Ref<Node> btnDialog;
    CHILD_OR_NONE Ref<Node> btnWork;
    CHILD_OR_NONE Ref<Node> btnStreet;
    CHILD_OR_NONE Ref<Node> btnKuoJian;
    CHILD_OR_NONE Ref<Node> btnHuDong;
    CHILD_OR_NONE Ref<Node> btnHide;
    CHILD_OR_NONE Ref<Node> btnShow;
    CHILD_OR_NONE Ref<Node> workPts;

    void SuperAwake() override;
    void OnStart() override;
    void ClickCloseBg(Ref<Node> clicked) override;
    void ClosePanel() override;
    void Remove() override;
    void Create(int type);
    // The `Value` parameter gives a method the form that listeners and callbacks are bound with,
    // as in `OnResult` or `OpenHouse` below.
    void ShowView(Value message);
    void UpdateRoleVo(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnCloseZhuangBanMenu();

private:
    bool IsOwn();
    void ShowGround();
    void ShowBuildings();
    void ShowOwnerLine();
    void OnResult(Value);
    void ShowHints();
    void AwaitPet();
    void WelcomePet(Value);
    void ShowPet();
    void ShowSummoned();
    void ShowLiked(bool liked);
    void ShowControls(bool shown);

    void OnDragStart(Ref<Node>);
    void OnDragEnd(Ref<Node>);
    void ClickHouse();
    void ClickFarm();
    void ClickPet();
    void ClickExpand();
    void Like();
    void Attack();
    void ReturnToIdle(Value);
    void Request(Value operate);
    void OpenHouse(Value);
    void OpenFarm(Value);
    void OpenItemShop();
    void OnCloseItemShop();
    void SetDecorating(bool decorating);

    // Held by value and not through a `Ref`, so it lives exactly as long as the panel and its
    // header must be included in full.
    OpenRequest collecting;  // what the pet brought
};
