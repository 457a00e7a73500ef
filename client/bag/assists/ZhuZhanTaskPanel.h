#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class HeroIcon;
class StaticZhuZhanVo;
class ZhuanShengTaskBar;
class ZhuZhanVo;

/// The task that opens an assist slot, and what the slot will give.
class PANEL(ZhuZhanTaskPanel, "UI/ZhuZhanPanel/ZhuZhanTaskPanel") ZhuZhanTaskPanel : public BasePanel {
public:
    CHILD Ref<ZhuanShengTaskBar> taskBar;
    CHILDREN(1) RefList<HeroIcon> heroIcons = NewList();
    CHILD Ref<Label> txtAddSS;
    CHILD Ref<Label> txtAddSSS;
    CHILD Ref<Label> txtAddZhuanShu;
    CHILD Ref<Node> btnStart;
    CHILD Ref<Node> btnGiveup;
    CHILD Ref<Node> btnFinish;
    CHILD Ref<Label> txtTitle;
    Ref<StaticZhuZhanVo> staticZhuZhanVo;
    Ref<ZhuZhanVo> zhuZhanVo;
    int pos = 0;

    void SuperAwake() override;
    void Create(Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row, int slot);
    void ShowView(Value data);
    void BtnClick(Ref<Node> clicked);
    /// Asks first.
    void StartTask();

private:
    void ShowPromise();
    void ShowTask();
    /// The key of the text that tells why the task cannot begin; empty when it can.
    std::string Obstacle();
    void SendOperation(Value operation);
    void Finish();

    OpenRequest finishing;
};
