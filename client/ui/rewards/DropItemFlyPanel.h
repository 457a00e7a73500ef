#pragma once

#include "client/ui/BasePanel.h"

/// Carries rewards from where they were shown to the counter or the button that they belong to.
class PANEL(DropItemFlyPanel, "UI/PublicPanel/DropItemFlyPanel") DropItemFlyPanel : public BasePanel {
public:
    // Where they end.
    CHILD Ref<Node> tsJinBi;
    CHILD Ref<Node> tsZuanShi;
    CHILD Ref<Node> tsJingYan;
    CHILD Ref<Node> tsXueJing;
    CHILD Ref<Node> tsItem;
    CHILD Ref<Node> tsEft;   // holds the swarms of coins
    CHILD Ref<Node> tempTs;  // what one flying icon hangs in
    CHILD Ref<Node> notichField;
    // Flights that were asked for before the first frame.
    Ref<List<std::string>> drops = NewList();
    Ref<List<Vector3>> positions = NewList();
    Ref<List<Vector3>> offsetLocalPositions = NewList();
    bool ifStarted = false;

    /// From a place in the world.
    void Create(std::string drop, Vector3 start, Vector3 offset);
    void DestroyPanel(Value);

    void SuperAwake() override;
    void OnStart() override;
    void Remove() override;

private:
    void Fly(const std::string& drop, Vector3 start, Vector3 offset);
    Vector3 TargetOf(int type);
};
