#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class RoleResPanel;
enum class PANEL_ID : int;

/// The class is the panel with this id and roots this template. It may follow more than once.
#define PANEL(id, path) TEMPLATE(path, "panelId=" #id)

/// The root of every panel. It wires the closing controls, spreads its inner panels over the depths of its
/// layer, plays the opening and closing tweens and tells the client that it opened.
///
/// A panel overrides `SuperAwake` for its own start and `Remove` for its end. `SuperAwake` runs while the panel
/// is made, before its opener calls its `Create(...)`; `OnStart` runs after that.
class BasePanel : public ListeningComponent {
public:
    static constexpr bool OwnsClipPanel = true;  // for derived templates, see `Template`

    std::string panelIdString;  // a member of `PANEL_ID`; counts before `panelId`
    PANEL_ID panelId{};
    int nowLayer = 0;
    int intPanelId = 0;  // the id under which the manager knows the panel
    bool useTween = true;
    RefList<Tween> tweens = NewList();  // played in reverse when the panel closes
    float deleteTime = 0.6f;
    CHILD_OR_NONE Ref<Node> btnCloseBg;
    RefList<Node> closeBgs = NewList();
    Ref<TweenPosition> openTp;  // moves the panel in from the touched point
    Ref<Node> setPosObj;
    RefList<ClipPanel> childPanels = NewList();
    Ref<RoleResPanel> roleResPanel;
    int renderQ = 0;
    Ref<List<std::string>> guideBtnStrings = NewList();  // buttons that the tutorial can point at
    RefList<Node> guideBtnObjects = NewList();

    void OnCreate() override;
    virtual void SuperAwake();
    /// The closing controls call it: `ClosePanel`, then the manager closes the panel.
    virtual void ClickCloseBg(Ref<Node> clicked);
    virtual void ClosePanel();
    /// The manager takes the panel off its layer; the closing animation is still to come.
    virtual void RemovePanel();
    /// The panel's node is destroyed, by whatever means.
    virtual void Remove();
    virtual void Show();
    virtual void DestroyAnimation();
    void OnDestroy() override;

    /// Gives the inner panels their depths, 50 apart from `addNum` on. Returns the largest, -9999 without any.
    int AddDepth(int addNum);
    int GetMaxDepth();
    bool UseTween();
    /// The bar with the player's coins, `add` above the panel's own depth.
    void AddRoleResPanel(int add);
    void SetPosition(float x, float y, float z);
    /// Lifts a node that is put into the panel to the panel's band and object layer.
    void AddChild(Ref<Node> child);
    virtual void AddFunction(Ref<Node> obj);
};
