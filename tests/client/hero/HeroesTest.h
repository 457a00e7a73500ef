#pragma once

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "engine/assets/Template.h"
#include "tests/PlayerTest.h"

/// The game with a roster that holds the main character alone, and a place for widgets that no panel shows yet.
class HeroesTest : public PlayerTest {
public:
    // Templates of the hero table, by quality.
    static constexpr int C = 80100001, B = 80200002, A = 80300001, S = 80400001, OtherS = 80400002;
    static constexpr int SS = 80500002, SSS = 80600001;

    HeroesTest() {
        Ref<HeroVo> mainRole = Data().heroModel->GetMainRole();
        Data().heroModel->cells->Clear();
        Data().heroModel->cells->Add(mainRole);
    }

    static Ref<StaticHeroVo> Row(int templateId) { return Tables().staticHeroPool->GetStaticDataVo(templateId); }

    Ref<HeroVo> Own(int templateId, int star = 1) {
        Ref<HeroVo> hero = New<HeroVo>();
        hero->index = ++lastIndex_;
        hero->templateId = templateId;
        hero->star = star;
        Data().heroModel->cells->Add(hero);
        Data().heroModel->updateNoShangZhen = true;
        return hero;
    }

    /// The widget's shipped template, in front of the main screen.
    template <class T>
    Ref<T> Place(Vector3 position = {}) {
        if (!sheet_) sheet_ = Template::Read("sheet: ClipPanel depth=4000", "sheet.ui")->Instantiate(Panels().center);
        Ref<T> widget = Make<T>(sheet_, position);
        Frames();
        return widget;
    }

private:
    int lastIndex_ = 9000;
    Ref<Node> sheet_;
};
