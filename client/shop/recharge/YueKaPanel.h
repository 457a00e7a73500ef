#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"

class MyDateTime;

/// The monthly, quarterly and lifetime cards: bought once, they give a reward every day while they run.
class PANEL(QiYuePanel, "UI/ChongZhiPanel/QiYuePanel") TEMPLATE("UI/ChongZhiPanel/QiYuePanel1")
    PANEL(YueKaPanel, "UI/ChongZhiPanel/YueKaPanel") YueKaPanel : public DrawerPanel {
public:
    // What the panel shows. A card's number is also its product.
    static constexpr int AllCards = 0;
    static constexpr int Monthly = 1;
    static constexpr int Quarterly = 2;
    static constexpr int Lifetime = 3;

    CHILD Ref<Widget> container;
    CHILD Ref<Widget> groupYueKa;
    CHILD Ref<Widget> groupJiKa;
    CHILD Ref<Widget> groupZsKa;
    CHILD Ref<Label> txtTimeYueKa;
    CHILD Ref<Label> btnQianDing0;
    Ref<MyDateTime> yuekaTm;
    CHILD Ref<Label> txtTimeJiKa;
    CHILD Ref<Label> btnQianDing1;
    Ref<MyDateTime> jikaTm;
    CHILD Ref<Node> btnYongJiuShengXiao;  // in place of the button of a lifetime card that is owned
    CHILD Ref<Label> btnQianDing2;
    CHILD Ref<Node> btnYiJianLingQu;
    CHILD Ref<Node> btnYiLingQu;
    CHILD Ref<Node> lingQuPt;
    CHILD Ref<Node> tsBtn;
    // For scripts.
    bool cangetYueKa = false;
    bool cangetJiKa = false;
    bool cangetZSka = false;
    int nowType = AllCards;

    /// The card runs, and today's reward is still there.
    static bool CanClaim(int card);

    void Create(int nowType);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    bool Shows(int card);
    /// Gives the time that is left.
    Ref<MyDateTime> ShowTimedCard(int card, Ref<Label> button, Ref<Label> days);
    void StackCards();
    void ClaimAll();

    OpenRequests claiming;
};
