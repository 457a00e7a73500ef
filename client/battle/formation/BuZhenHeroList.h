#pragma once

#include "client/core/ListeningComponent.h"
#include "client/hero/widgets/HeroClassBar.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class HeroVo;
class StaticHeroVo;

/// What the card of a hero shows who waits for a place in a formation: the block `WaitingHero`.
class WaitingHeroCard : public ListeningComponent {
public:
    CHILD Ref<Node> groupView;
    CHILD Ref<Label> txtStar;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Sprite> imgType;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> colorImage;
    CHILD Ref<Sprite> colorImageBg;
    CHILD Ref<Node> imgSuo;
    CHILD Ref<Node> imgTanSuoZhong;
    Ref<HeroVo> nowHero;

    void UpdateLock(Value);

    void OnStart() override;

protected:
    /// False, and an empty card, for a hero without a row.
    bool ShowHero(Ref<StaticHeroVo> row);
};

/// The card of a hero who is not in the formation. A tap opens its buttons: place and train.
class TEMPLATE("UI/BuZhenPanel/BuZhenHeroCell") BuZhenHeroCell : public WaitingHeroCard {
public:
    CHILD Ref<Node> groupBtn;
    CHILD Ref<Node> btnShangZhen;
    CHILD Ref<Node> btnPeiYang;
    CHILD Ref<Node> groupNew;
    CHILD Ref<Node> imgTip0;  // there is a free place for this hero
    CHILD Ref<Node> imgTip1;  // the same, on the button
    Ref<StaticHeroVo> staticHero;
    int sysId = 0;

    void Create(Ref<HeroVo> hero, int sysId);
    void Show();
    /// Only one card shows its buttons.
    void UpdateClick(Value sender);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnDestroy() override;

private:
    void OpenButtons();

    bool knownToTutorial = false;
};

/// Four cards.
class TEMPLATE("UI/BuZhenPanel/BuZhenHeroBar") BuZhenHeroBar : public EndlessScrollerBar {
public:
    CHILD Ref<BuZhenHeroCell> cell1;
    CHILD Ref<BuZhenHeroCell> cell2;
    CHILD Ref<BuZhenHeroCell> cell3;
    CHILD Ref<BuZhenHeroCell> cell4;

    void Create(Value data) override;
    /// The cards take the taps, not the row.
    void OnStart() override;
};

/// A tab of the wheel that filters by class.
class TEMPLATE("UI/BuZhenPanel/BuZhenHeroPosBar") TEMPLATE("UI/BuZhenPanel/BuZhenHeroPosBarEmpty") BuZhenHeroPosBar
    : public HeroClassBar {
public:
    CHILD Ref<Sprite> imgSprite;
    CHILD Ref<Sprite> imgSpriteNS;

    void ShowView() override;
};

/// Marks the card of the chosen hero in a template.
class BuZhenNowHero : public Component {};
