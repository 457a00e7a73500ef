#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/PanelTemplates.h"

using UpdateFunction = Callback<void()>;

class ConfirmPanel;
class Template;

/// Owns the panels of one scene: opens them by id into seven layers behind their gates, finds them and closes
/// them. `instance` is the current scene's manager; panels are reached only through it.
class UIManager : public Component {
public:
    static Ref<UIManager> instance;
    /// For `Create`: the layer that the id belongs to.
    static constexpr int OwnLayer = -99999;

    // Set in the scene.
    Ref<Node> uiCamera;
    Ref<Node> Camera;
    CHILD_OR_NONE Ref<Node> topLeft;
    CHILD_OR_NONE Ref<Node> topRight;
    CHILD_OR_NONE Ref<Node> bottomLeft;
    CHILD_OR_NONE Ref<Node> bottomRight;
    CHILD_OR_NONE Ref<Node> center;
    CHILD_OR_NONE Ref<Node> left;
    CHILD_OR_NONE Ref<Node> right;
    CHILD_OR_NONE Ref<Node> top;
    CHILD_OR_NONE Ref<Node> bottom;

    Ref<List<UpdateFunction>> updateList = NewList();
    RefList<Node> goList = NewList();  // open panels, in opening order
    int nowId = 0;
    RefList<BasePanel> layer0Objs = NewList();
    RefList<BasePanel> layer1Objs = NewList();
    RefList<BasePanel> layer2Objs = NewList();
    RefList<BasePanel> layer3Objs = NewList();
    RefList<BasePanel> layer4Objs = NewList();
    RefList<BasePanel> layer5Objs = NewList();
    RefList<BasePanel> layer6Objs = NewList();
    int maxDepth0 = -5000;
    int maxDepth1 = 0;
    int maxDepth2 = 5000;
    int maxDepth3 = 10000;
    int maxDepth4 = 15000;
    int maxDepth5 = 20000;
    int maxDepth6 = 25000;
    int tipIndex = 0;  // the place of the next toast, 0 to 5
    Ref<Node> relinkPanel;
    std::string levelUpReward;
    Ref<List<std::string>> paoMaDengList = NewList();  // the first is on the screen
    Ref<ConfirmPanel> nowConfirmPanel;                 // the back key cancels it

    /// Makes this manager the current one.
    virtual void StartUIManager();
    /// Opens a panel, or returns the open one. None when the feature is locked (the player is told why) or the id
    /// has no template.
    virtual Ref<Node> Create(int panelId, int layerid = OwnLayer);
    virtual void Destroy(int panelId);
    virtual void DestroyInt(int panelId);
    virtual void OnDestroyManager();
    virtual void CreateConfirmPanel(std::string desc, Callback<void(Value)> OK, Value paramOK,
                                    Callback<void(Value)> Cancel, Value paramCancel);
    /// A toast. A type other than 0 tells it how the text is meant.
    virtual void CreateTipsPanel(std::string desc, int tipType);
    /// Announcements run over the screen one after the other.
    virtual void CreatePaoMaDengPanel(std::string desc);
    virtual void AddRelinkPanel();
    virtual void RemoveRelinkPanel();
    virtual Ref<Node> CreateRoleUpPanel();

    NOT_FOR_SCRIPTS Ref<Node> Create(PANEL_ID panelId, int layerid = OwnLayer) {
        return Create(static_cast<int>(panelId), layerid);
    }
    NOT_FOR_SCRIPTS void Destroy(PANEL_ID panelId) { Destroy(static_cast<int>(panelId)); }
    /// Opens a panel and gives its component, so that `Create(...)` can follow; none when it did not open.
    template <class P>
    Ref<P> Open(int layerid = OwnLayer) {
        return Open<P>(static_cast<PANEL_ID>(PanelTemplates::IdOf(TypeOf<P>())), layerid);
    }
    /// For a class that is the panel of several ids.
    template <class P>
    Ref<P> Open(PANEL_ID panelId, int layerid = OwnLayer) {
        Ref<Node> node = Create(panelId, layerid);
        return node ? node->Get<P>() : nullptr;
    }

    Ref<Node> GetPanelById(int panelId);
    NOT_FOR_SCRIPTS Ref<Node> GetPanelById(PANEL_ID panelId) { return GetPanelById(static_cast<int>(panelId)); }
    Ref<Node> GetPanelByIntId(int panelId);
    bool HadOpenPanel(int panelId);
    int NowPanelId();
    /// Opens any template as a panel under a given id.
    Ref<Node> AddLuaPanel(int panelId, std::string path, int layerid);
    /// Closes all panels but `keepPanel` and the overlays that survive a change of tab.
    void ClearMainUpPanel(int keepPanel);
    /// For the back key: closes the topmost panel that can be closed; false when there is none.
    bool DestroyTopPanel();
    void AddUpdate(UpdateFunction callback);
    void RemoveUpdate(UpdateFunction callback);
    bool MaxUpPanel(int panelId);
    bool IsSameLayer(int id1, int id2);
    void ClearTipIndex(Value);
    void ShowPaoMaDeng();
    void RemovePaoMaDeng();
    /// Shows the result of a request: a tip, a dialog or a reward popup.
    void SuccessTip(Value message);
    void TipLevelUp();

    void OnCreate() override;
    void OnFrame() override;
    void OnDestroy() override;

private:
    /// One of the seven layers: its open panels in opening order and the depth of the topmost.
    struct Layer {
        RefList<BasePanel>& panels;
        int& maxDepth;
    };
    NOT_FOR_SCRIPTS Layer LayerAt(int index);

    bool CheckOpen(int panelId);
    std::string TemplatePath(int panelId);
    Ref<Node> OpenTemplate(int panelId, Ref<Template> original, int layerid);
    void CheckOpenSystem(int panelId);
    void CloseOpenSystem(int panelId);
    void DestroyPanel(Value obj);
};
