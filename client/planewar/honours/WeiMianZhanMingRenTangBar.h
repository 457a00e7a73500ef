#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class HeroIcon;
class WeiMianZhanMingRenTangListVo;

/// The chosen faction's finalist of one match. Its data is a list of the callback that unfolds a match, the match, and
/// whether it is unfolded.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanMingRenTangPanel/WeiMianZhanMingRenTangBar") WeiMianZhanMingRenTangBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtRank;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtServer;
    CHILD Ref<Image> texHead;
    CHILD Ref<Node> btnZhanKai;
    CHILD Ref<Node> btnShouQi;
    CallBackFunctionWithObject cb;
    Ref<WeiMianZhanMingRenTangListVo> info;

    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
};

/// The three teams below an unfolded finalist; its data is the match.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanMingRenTangPanel/WeiMianZhanMingRenTangHeroBar")
    WeiMianZhanMingRenTangHeroBar : public EndlessScrollerBar {
public:
    CHILDREN(6) RefList<HeroIcon> duiwu1 = NewList();
    CHILDREN(6) RefList<HeroIcon> duiwu2 = NewList();
    CHILDREN(6) RefList<HeroIcon> duiwu3 = NewList();
    Ref<WeiMianZhanMingRenTangListVo> info;

    void Create(Value data) override;
    void ShowView();
    void AddJueXingPiFu(int tempid, Ref<HeroIcon> heroIcon);
};

/// One war of the drop-down list. Its data is a list of the war's number, a time that is not used, and the callback
/// that chooses it.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanMingRenTangPanel/WeiMianZhanMingRenTangHistoryBar")
    WeiMianZhanMingRenTangHistoryBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtTime;
    CallBackFunctionWithObject cb;
    int ind = 0;

    /// A war's name and month. The labels stay as they are when the server has not told of that war.
    static void ShowWar(int war, Ref<Label> title, Ref<Label> month);
    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;
};
