/*
 * Declares the preview between choosing a hero and placing him; the public state that Create
 * stores is what the confirming click sends.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class HeroIcon;
class HeroVo;
class StaticZhuZhanVo;
class ZhuZhanVo;

/// Shows what a hero would lend in an assist slot, and places him there.
class PANEL(ZhuZhanConfirmPanel, "UI/ZhuZhanPanel/ZhuZhanConfirmPanel") ZhuZhanConfirmPanel : public BasePanel {
public:
    CHILD Ref<Node> zhuanshu;
    CHILD Ref<Node> feizhuanshu;
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Label> txtAdd;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Node> btnOK;
    Ref<HeroVo> nowHero;
    // Slots count from 1, so 0 means that Create has not run.
    int pos = 0;
    Ref<ZhuZhanVo> zhuzhanVo;

    void SuperAwake() override;
    void Create(Ref<HeroVo> hero, int slot, Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row);
    void BtnClick(Ref<Node> clicked);

private:
    void PrepareBanter();

    // Keeps a second click from sending the placement twice.
    OpenRequest placing;
};
