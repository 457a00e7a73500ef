#pragma once

#include "client/ui/BasePanel.h"

/// Announces a new feature: its icon appears in the middle and flies to where the player will find it. The notice
/// closes by itself.
class GuideFlyNotice : public BasePanel {
public:
    CHILD Ref<Sprite> imgIcon;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<TweenPosition> twp;
    CHILD Ref<Node> tsPos6;  // the target that is no page button
    float destroyDelay = 2;  // seconds

    void OnStart() override;
    void Remove() override;

protected:
    /// `flyId` 1 to 5 is a page button of the bar at the bottom, 6 is `tsPos6`; any other closes the notice.
    void ShowView(int flyId, std::string icon, std::string desc);

private:
    void FlyToFixedPlace(Value);
    void FlyTo(Vector3 target);
    void Close(Value);
};
