#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "client/ui/controls/SelectGroup.h"
#include "engine/prelude.h"

class HeroVo;
class ShengJiSelectHero;

/// What the three pages of `HeroJinJiePanel` share: they feed the heroes of `UIDataModel::shengjiSelectHeros` to one.
class HeroGrowthPage : public ListeningComponent {
public:
    CHILD Ref<Node> btnShengJi;
    CHILD Ref<Sprite> well;            // the ground of the heroes to choose from
    RefList<ShengJiSelectHero> cells;  // as many heroes as one feed takes
    Ref<HeroVo> nowHero;
    CallBackFunctionWithInt cb;  // plays the panel's growth effect

    void DropAllEquip(Ref<HeroVo> hero);
    /// Shows who is chosen.
    virtual void SelectHero(Value);
    /// The fed heroes are gone.
    void LianHuaSucccess(Value);

    void OnCreate() override;
    void OnStart() override;

protected:
    static RefList<HeroVo> Chosen();
    static Ref<List<int>> ChosenIndexes();
    static void ClearChosen();
    /// Empties the selection and tells how many it may hold.
    void BeginChoosing();
    void FillSlots();
    /// Offers to undress the first chosen hero who wears something; the player then presses again. False without one.
    bool AskToUndress();
    void OnUndress(Value hero);
    void ShowGrowth(int kind, std::string sound);

    OpenRequest request;
};
