#pragma once

#include "engine/prelude.h"

/// The icon of one reward: an entry "type|id|count" with its picture, frame, name and count. A touch tells more about
/// it.
class TEMPLATE("UI/PublicPanel/DropItem") TEMPLATE("UI/PublicPanel/DropItem1") DropItem : public Component {
public:
    Ref<Widget> widget;
    CHILD Ref<Image> icon;
    CHILD_OR_NONE Ref<Sprite> equipBg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Sprite> imgColor;
    CHILD_OR_NONE Ref<Sprite> laxiangkuang;
    CHILD_OR_NONE Ref<Node> groupEft;
    std::string drop;
    int itemType = 0;
    int itemId = 0;
    int64_t num = 0;
    std::string audioName;
    int spareRoom = 5;  // on each side of the icon, for a long count

    void Create(std::string drop, bool flag = true);
    void Show();
    void BtnClick(Ref<Node> clicked);
    /// For an icon that is only a picture: touches go to what lies behind it.
    void IgnoreTouches();
    void ShowFlyEft(Vector3 offset);
    void ShowAudio();
    /// Whether an item is a wax figure.
    static bool GetLaXiangIdList(int itemId);

    void OnCreate() override;
    void OnStart() override;

private:
    void ShowCount();
    void HideCountOfOne();
    void ShowEquip();
    void ShowHero();

    int countOverhang = 0;  // what the count takes of that room
    bool hidCount = false;
};
