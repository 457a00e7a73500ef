#pragma once

#include "client/hero/widgets/HeroClassList.h"

class StaticShenQiVo;

/// The entrance to the artifacts.
class PANEL(ShenQiListPanel, "UI/ShenQiPanel/ShenQiListPanel") ShenQiListPanel : public HeroClassList {
public:
    RefList<StaticShenQiVo> shenqiList = NewList();

    void OnCreate() override;
    void OnStart() override;
    void Remove() override;
    void OpenShenQi(int templateId);
    void Show(Value data);
    void OnUpdateView(Value data);
    void UpdateHero(Value data) override;
    /// The one being worked on, then those of the player's heroes.
    int SortShenQi(Ref<StaticShenQiVo> a, Ref<StaticShenQiVo> b);
    void MoveList(Value templateId);

private:
    void SortList();

    int shownFirst = 0;  // the template that was asked for before the strip was filled
};
