/*
 * Carries a panel from creation to destruction and sorts its clip panels by depth. OnCreate
 * settles the id first, then wires the closing controls, calls SuperAwake and only then announces
 * the panel, so listeners meet one that is set up. OnDestroy takes the panel off the manager's
 * lists before Remove runs.
 */
#include "client/ui/BasePanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/mainhub/RoleResPanel.h"
#include "client/prelude.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/PanelId.h"
#include "engine/reflect/Tables.h"
#include "engine/ui/Touches.h"

#include <algorithm>

namespace {
constexpr int NoDepth = -9999;
constexpr int DepthStep = 50;

/// A script may destroy a panel that is still open.
void LeaveManager(const Ref<BasePanel>& panel) {
    if (!UIManager::instance) return;
    UIManager& panels = Panels();
    panels.goList->Remove(panel->GetNode());
    // The panel is removed from each layer list, so its own layer need not be known.
    for (const RefList<BasePanel>& layer : {panels.layer0Objs, panels.layer1Objs, panels.layer2Objs, panels.layer3Objs,
                                            panels.layer4Objs, panels.layer5Objs, panels.layer6Objs})
        layer->Remove(panel);
}
}

void BasePanel::OnCreate() {
    if (!panelIdString.empty()) {
        int64_t id;
        if (detail::ParseConstant(panelIdString, TypeOf<PANEL_ID>(), id)) panelId = static_cast<PANEL_ID>(id);
        else Log::Error("panel " + GetNode()->Name() + ": there is no PANEL_ID " + panelIdString);
    }
    // An id of 1 or more that was set beforehand is kept.
    if (intPanelId < 1) intPanelId = static_cast<int>(panelId);
    if (openTp) {
        Vector2 touch = Touches::LastPixel();
        // Moves the origin from the screen's corner to its middle: on a 1280 by 720 screen, touch
        // (900, 500) becomes (260, 140).
        openTp->from = {touch.x - static_cast<float>(Screen::Width() / 2),
                        touch.y - static_cast<float>(Screen::Height() / 2)};
        openTp->PlayForward();
    }
    OnClick(Bind(this, &BasePanel::ClickCloseBg), btnCloseBg);
    for (const Ref<Node>& background : *closeBgs) OnClick(Bind(this, &BasePanel::ClickCloseBg), background);
    SuperAwake();
    Events().CallEvent(GameEventTypeDefine::PnOpen, this);
}

void BasePanel::SuperAwake() {}

void BasePanel::ClickCloseBg(Ref<Node>) {
    ClosePanel();
    Panels().DestroyInt(intPanelId);
}

void BasePanel::ClosePanel() {}
void BasePanel::RemovePanel() {}
void BasePanel::Remove() {}
void BasePanel::Show() { GetNode()->Active(true); }

void BasePanel::DestroyAnimation() {
    if (!useTween) return;
    for (const Ref<Tween>& tween : *tweens)
        if (tween) tween->PlayReverse();
}

void BasePanel::OnDestroy() {
    LeaveManager(this);
    Remove();
    ListeningComponent::OnDestroy();
}

int BasePanel::AddDepth(int addNum) {
    childPanels = GetNode()->GetBelow<ClipPanel>();
    int largest = NoDepth;
    for (const Ref<ClipPanel>& panel : *childPanels) {
        // With addNum 1000, depths 0, 1 and 2 become 1000, 1050 and 1100. Run it once per panel: a
        // second run would multiply the spread depths again.
        panel->Depth(addNum + panel->Depth() * DepthStep);
        largest = std::max(largest, panel->Depth());
    }
    return largest;
}

int BasePanel::GetMaxDepth() {
    int largest = NoDepth;
    // Uses the list that AddDepth gathered, so before that call the result is -9999.
    for (const Ref<ClipPanel>& panel : *childPanels)
        if (panel) largest = std::max(largest, panel->Depth());
    return largest;
}

bool BasePanel::UseTween() { return useTween && !tweens->IsEmpty(); }

void BasePanel::AddRoleResPanel(int add) {
    Ref<Node> bar = Make("UI/MainPanel/RoleResPanel", GetNode());
    roleResPanel = bar->Get<RoleResPanel>();
    bar->Get<ClipPanel>()->Depth(GetNode()->Get<ClipPanel>()->Depth() + add);
}

void BasePanel::SetPosition(float x, float y, float z) {
    if (setPosObj) setPosObj->WorldPosition({x, y, z});
}

void BasePanel::AddChild(Ref<Node> child) {
    int floor = GlobalDefine::GetLayer(intPanelId);
    // With floor 2000, depth 3 becomes 2003. Depths already at the floor or above stay, so adding
    // the same child again does not lift it twice.
    for (const Ref<ClipPanel>& panel : *child->GetBelow<ClipPanel>())
        if (panel->Depth() < floor) panel->Depth(panel->Depth() + floor);
    Tools::ChangeMaskLayer(child, GetNode()->Layer());
}

void BasePanel::AddFunction(Ref<Node>) {}
