#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class StaticHeroVo;
class XinYuanSelectHeroCell;

/// The wishing event: the player picks one of three heroes and draws for him with crystals or vouchers.
class PANEL(XinYuanPanel, "UI/ActivePanel/XinYuanPanel/XinYuanPanel") XinYuanPanel : public BasePanel {
public:
    // The operations of its request.
    static constexpr int DrawOne = 1;
    static constexpr int DrawTen = 2;
    static constexpr int DrawCertain = 3;
    static constexpr int Choose = 4;

    CHILD Ref<Node> groupHero;
    CHILD Ref<Node> tsHero;
    CHILD Ref<Node> groupLiHui;
    CHILD Ref<Node> tsLiHui;
    CHILD Ref<Sprite> sprHeroName;
    CHILD Ref<Node> btnRule;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnStroy;
    CHILD Ref<Node> btnJiangLiYiLan;
    CHILD Ref<Node> btnBide;
    CHILD Ref<Node> btnZhaoMuOne;
    CHILD Ref<Node> btnZhaoMuTen;
    CHILD Ref<Node> btnXinYuanLoBao;
    CHILD Ref<Label> txtXuYaoBaoDi;
    CHILD Ref<Label> txtShengYuTime;
    CHILD Ref<Label> txtXueJingCiShu;
    CHILD Ref<Node> imgMianFei;
    CHILD Ref<Label> txtXueJingOne;
    CHILD Ref<Label> txtXueJingTen;
    CHILD Ref<Label> txtXinYuanJuanO;
    CHILD Ref<Label> txtXinYuanJuanT;
    CHILD Ref<Label> txtBiDeJuan;
    CHILDREN(3) RefList<XinYuanSelectHeroCell> cells = NewList();

    Ref<StaticHeroVo> staticHeroVo;
    bool couldDan = false;
    bool couldTen = false;
    RefList<StaticHeroVo> resultHeros = NewList();  // those of the last draw that are new
    Ref<List<std::string>> txt_units = NewList();
    Color colorG{0.33170733f, 1, 0.8156863f, 1};
    Color colorR{1, 0.45882353f, 0.53333336f, 1};

    void OnStart() override;
    void RemovePanel() override;
    void Remove() override;
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    void SendDraw(Value operate);
    void ShowResult(Value message);
    void OnPnClose(Value panel);

private:
    void ShowHero();
    /// Also when the player was paid or has bought a pack meanwhile.
    void ShowCosts(Value message);
    /// Shows one of the two labels; tells whether so many draws can be paid.
    bool ShowCost(int draws, bool free, Ref<Label> crystalLabel, Ref<Label> voucherLabel);
    void ShowDrawButtons();
    void AwaitResult();
    void StopDrawing(Value);
    void OfferPacks(bool lacking);

    static OpenRequest request;  // a draw that is to be answered, also while the panel is closed
};
