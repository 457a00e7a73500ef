#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"

class XueZhanBiWuVo;
class XueZhanModel;

/// Two players of a bracket, each with the line that leads on from him.
class BracketPair : public ListeningComponent {
public:
    CHILD Ref<Node> group0;
    CHILD Ref<Image> icon0;
    CHILD Ref<Node> group1;
    CHILD Ref<Image> icon1;
    CHILDREN(2) RefList<Sprite> lineUp = NewList();
    CHILDREN(2) RefList<Sprite> lineDown = NewList();
    Ref<XueZhanBiWuVo> xuezhanVo;
    int rank = 0;  // the round whose times count

protected:
    /// Blank ones for none.
    void ShowHeads(Ref<XueZhanBiWuVo> match);
    /// Lights the line of side 1 or 2 and greys the other player; 0 leaves the match open.
    void ShowWinner(int side);
};

/// A match of the compact overview: pictures and lines only.
class XueZhanYaZhuMiniCell2 : public BracketPair {
public:
    void Create(Ref<XueZhanBiWuVo> vo, int rank);
    void Show();
};

/// A match with its names and marks, and the button to bet on it or to watch it.
class TEMPLATE("UI/XueZhanPanel/XueZhanYaZhuMiniCell") XueZhanYaZhuMiniCell : public BracketPair {
public:
    CHILD Ref<Label> txtName0;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Sprite> btnZhiChi;
    CHILD Ref<Node> btnVedio;
    // A champion's penalty.
    CHILD Ref<Node> groupBuff0;
    CHILD Ref<Label> txtBuff0;
    CHILD Ref<Node> groupBuff1;
    CHILD Ref<Label> txtBuff1;
    CHILD Ref<Node> imgMe0;
    CHILD Ref<Node> imgMe1;
    // A bye.
    CHILD Ref<Node> lunkong0;
    CHILD Ref<Node> lunkong1;
    CHILD Ref<Node> redpoint;
    Ref<XueZhanModel> nowXueZhanModel;

    /// None shows a match that is not drawn yet.
    void Create(Ref<XueZhanBiWuVo> vo, int rank, Ref<XueZhanModel> nowXueZhanModel);
    void Show();
    void HideButtons();
    void UpdateRedpoint();
    void BtnClick(Ref<Node> clicked);
    void OnBattle(Value message);

    void OnCreate() override;

private:
    void ShowMatch();
    void ShowUnknown();
    void ShowByes(bool first, bool second);

    OpenRequest replay;
};
