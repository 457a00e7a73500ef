#include "client/ui/UIManager.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticOpenSystemPool.h"
#include "client/core/TimeLine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/LaXiangModel.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/Opcodes.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/stage/JuQingDialogPanel.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/OpenTipPanel.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shades.h"
#include "client/ui/popups/ConfirmPanel.h"
#include "client/ui/popups/Toasts.h"
#include "engine/assets/Template.h"
#include "engine/ui/TouchArea.h"

#include <limits>

Ref<UIManager> UIManager::instance;

namespace {
constexpr int LayerBases[] = {-5000, 0, 5000, 10000, 15000, 20000, 25000};
/// The first panel of a layer stands this much above its base, each inner panel above the one before.
constexpr int DepthStep = 50;
constexpr int PageLayer = 1;

/// A panel that was opened into any other stands in none.
bool IsLayer(int layer) { return layer >= 0 && layer < static_cast<int>(std::size(LayerBases)); }

int IdOf(const Ref<Node>& panel) { return panel->Get<BasePanel>()->intPanelId; }

/// The depth above which the next panel of a layer has to stand.
int TopOf(int layer, const RefList<BasePanel>& panels) {
    return panels->IsEmpty() ? LayerBases[layer] : panels->Last()->GetMaxDepth();
}

/// Moves a panel of a layer above `depth`, and gives its new largest one.
int Raise(const Ref<BasePanel>& panel, int depth) {
    // Some of its parts may have come after it was opened.
    RefList<ClipPanel> parts = panel->GetNode()->GetBelow<ClipPanel>();
    int lowest = std::numeric_limits<int>::max(), largest = depth;
    for (const Ref<ClipPanel>& part : *parts) lowest = std::min(lowest, part->Depth());
    for (const Ref<ClipPanel>& part : *parts) {
        part->Depth(part->Depth() + depth - lowest);
        largest = std::max(largest, part->Depth());
    }
    return largest;
}

/// In place of a template that is missing: the panel's name and a way out.
Ref<Template> PlainPanel(const std::string& path) {
    Log::Error("there is no template " + path);
    std::string name = path.substr(path.rfind('/') + 1);
    return Template::Read(name +
                              ": ClipPanel BasePanel Widget size=720x1280\n"
                              "    txtName: Label text=" +
                              name +
                              "\n"
                              "    btnCloseBg: Widget size=80x80 touch=yes at=300,560\n"
                              "        sign: Label text=X\n",
                          path);
}

/// A template whose class names no id is the panel it is opened as.
void GiveId(const Ref<Template>& original, int panelId) {
    Ref<BasePanel> panel = original->Original()->Get<BasePanel>();
    if (panel && panel->panelIdString.empty() && panel->panelId == PANEL_ID::NONE && panel->intPanelId == 0)
        panel->panelId = static_cast<PANEL_ID>(panelId);
}
}

void UIManager::OnCreate() { StartUIManager(); }

void UIManager::StartUIManager() { instance = this; }

UIManager::Layer UIManager::LayerAt(int index) {
    switch (index) {
        case 0: return {layer0Objs, maxDepth0};
        case 1: return {layer1Objs, maxDepth1};
        case 2: return {layer2Objs, maxDepth2};
        case 3: return {layer3Objs, maxDepth3};
        case 4: return {layer4Objs, maxDepth4};
        case 5: return {layer5Objs, maxDepth5};
        default: return {layer6Objs, maxDepth6};
    }
}

// ---- opening

Ref<Node> UIManager::Create(int panelId, int layerid) {
    if (Ref<Node> open = GetPanelById(panelId)) {
        // The player may have come back to a page from another one that stands over it, and a question is asked anew in
        // front of all.
        Ref<BasePanel> panel = open->Get<BasePanel>();
        if (panel->nowLayer == PageLayer) layerid = PageLayer;
        if (!IsLayer(layerid) || !IsLayer(panel->nowLayer) ||
            (panel->nowLayer == layerid && LayerAt(layerid).panels->Last() == panel))
            return open;
        Layer from = LayerAt(panel->nowLayer), to = LayerAt(layerid);
        from.panels->Remove(panel);
        from.maxDepth = TopOf(panel->nowLayer, from.panels);
        panel->nowLayer = layerid;
        to.panels->Add(panel);
        to.maxDepth = LayerBases[layerid];
        for (const Ref<BasePanel>& each : *to.panels) to.maxDepth = Raise(each, to.maxDepth + DepthStep);
        return open;
    }
    if (!CheckOpen(panelId)) return nullptr;
    std::string path = TemplatePath(panelId);
    if (path.empty()) {
        Log::Warning("panel " + std::to_string(panelId) + " has no template");
        return nullptr;
    }
    Ref<Template> original = Cast<Template>(ResourceManager::instance->StartLoadResource(path));
    if (!original) original = PlainPanel(path);
    GiveId(original, panelId);
    Ref<Node> node = OpenTemplate(panelId, original, layerid);
    if (node) CheckOpenSystem(panelId);
    return node;
}

/// Whether the feature is unlocked; when not, a tip says what is missing.
bool UIManager::CheckOpen(int panelId) {
    const auto panel = static_cast<PANEL_ID>(panelId);
    const FubenModel& stages = *Data().fubenModel;
    std::string why;
    if (Ref<StaticSystemOpenVo> gate = StageRules::GateOf(panel, stages.nowGuaJiLevel))
        why = StageRules::GateText(gate);
    else if (panel == PANEL_ID::HERO_DANYAO_PANEL && !StageRules::PotionsOpen())
        why = StageRules::LockedText(StageRules::PotionStage);
    else if (panel == PANEL_ID::LaXiangPerfectPanel && StageRules::Rebirths() <= Data().laxiangModel->zhuanshengXZ)
        why = Tr("dishiwupi0065");
    else return true;
    CreateTipsPanel(why, 0);
    return false;
}

std::string UIManager::TemplatePath(int panelId) {
    const char* path = PanelTemplates::Path(panelId);
    if (!path) return "";
    switch (static_cast<PANEL_ID>(panelId)) {
        case PANEL_ID::SetPanel: return path + PlatConfig::LoadSetPanelIndex();
        case PANEL_ID::ZsKaPanel:
        case PANEL_ID::QiYuePanel: return GameMain::instance->inReview ? path + std::string("1") : path;
        default: return path;
    }
}

Ref<Node> UIManager::OpenTemplate(int panelId, Ref<Template> original, int layerid) {
    Ref<Node> node = original->Instantiate(center);
    Ref<BasePanel> panel = node->Get<BasePanel>();
    if (!panel) {
        Log::Error("panel " + std::to_string(panelId) + ": the root " + node->Name() + " is no panel");
        node->Destroy();
        return nullptr;
    }
    goList->Add(node);
    nowId = panelId;
    panel->nowLayer = layerid == OwnLayer ? GlobalDefine::GetLayerIndex(panelId) : layerid;
    panel->Show();
    if (IsLayer(panel->nowLayer)) {
        Layer layer = LayerAt(panel->nowLayer);
        // A question stays in front of what opens by itself, such as a battle's result: it may be the one whether to
        // connect again.
        const bool asked = nowConfirmPanel && layer.panels->Remove(nowConfirmPanel);
        if (asked) layer.maxDepth = TopOf(panel->nowLayer, layer.panels);
        layer.panels->Add(panel);
        layer.maxDepth = panel->AddDepth(layer.maxDepth + DepthStep);
        if (asked) {
            layer.panels->Add(nowConfirmPanel);
            layer.maxDepth = Raise(nowConfirmPanel, layer.maxDepth + DepthStep);
        }
    }
    Shades::Update();
    Toasts::GiveWay();
    return node;
}

Ref<Node> UIManager::AddLuaPanel(int panelId, std::string path, int layerid) {
    if (Ref<Node> open = GetPanelById(panelId)) return open;
    Ref<Template> original = Cast<Template>(ResourceManager::instance->StartLoadResource(path));
    Ref<Node> node = original ? OpenTemplate(panelId, original, layerid) : nullptr;
    if (!node) return nullptr;
    node->Get<BasePanel>()->intPanelId = panelId;
    CheckOpenSystem(panelId);
    return node;
}

/// A feature that opens for the first time introduces itself: with a notice, a story or both.
void UIManager::CheckOpenSystem(int panelId) {
    Ref<StaticOpenSystemPool> notices = Tables().staticOpenSystemPool;
    Ref<StaticJuQingDialogVo> notice = notices ? notices->GetStaticDataVo(panelId) : nullptr;
    if (!notice || Data().openSystemModel->openIds->Contains(panelId)) return;
    if (!notice->panelDesc.empty())
        if (Ref<OpenTipPanel> tip = Open<OpenTipPanel>()) tip->Create(notice);
    if (notice->dialog && !notice->dialog->IsEmpty())
        if (Ref<JuQingDialogPanel> story = Open<JuQingDialogPanel>()) story->Create(notice);
}

void UIManager::CloseOpenSystem(int panelId) {
    Ref<StaticOpenSystemPool> notices = Tables().staticOpenSystemPool;
    Ref<StaticJuQingDialogVo> notice = notices ? notices->GetStaticDataVo(panelId) : nullptr;
    if (!notice || notice->panelDesc.empty() || Data().openSystemModel->openIds->Contains(panelId)) return;
    instance->Destroy(PANEL_ID::OpenTipPanel);
}

// ---- finding

Ref<Node> UIManager::GetPanelById(int panelId) { return GetPanelByIntId(panelId); }

Ref<Node> UIManager::GetPanelByIntId(int panelId) {
    return goList->Find([&](const Ref<Node>& panel) { return panel && IdOf(panel) == panelId; });
}

bool UIManager::HadOpenPanel(int panelId) { return GetPanelByIntId(panelId) != nullptr; }
int UIManager::NowPanelId() { return nowId; }
bool UIManager::IsSameLayer(int id1, int id2) { return GlobalDefine::GetLayer(id1) == GlobalDefine::GetLayer(id2); }

/// False while the tutorial shows one of its guides.
bool UIManager::MaxUpPanel(int) {
    for (int i = 1; i <= 5; ++i)
        for (const Ref<BasePanel>& panel : *LayerAt(i).panels)
            if (panel->panelId >= PANEL_ID::LeftGuidePanel && panel->panelId <= PANEL_ID::TipGuidePanel) return false;
    return true;
}

// ---- closing

void UIManager::Destroy(int panelId) { DestroyInt(panelId); }

void UIManager::DestroyInt(int panelId) {
    if (nowId == panelId) nowId = 0;
    if (Ref<Node> node = GetPanelByIntId(panelId)) {
        Ref<BasePanel> panel = node->Get<BasePanel>();
        // From here on nobody finds the panel, and its buttons are dead: a second tap must not act twice.
        node->Name("noneedpanel");
        goList->Remove(node);
        for (const Ref<TouchArea>& area : *node->GetBelow<TouchArea>()) area->Enabled(false);
        if (IsLayer(panel->nowLayer)) {
            Layer layer = LayerAt(panel->nowLayer);
            layer.panels->Remove(panel);
            layer.maxDepth = TopOf(panel->nowLayer, layer.panels);
        }
        panel->RemovePanel();
        panel->listening.RemoveAll();  // what it heard on its way out might close its successor
        if (panel->UseTween() && panel->deleteTime > 0) {
            TimeLine::GetInstance()->AddTimeEvent(Bind(this, &UIManager::DestroyPanel), panel->deleteTime, node,
                                                  GetNode());
            panel->DestroyAnimation();
        } else {
            node->Destroy();
        }
        Shades::Update();
        Toasts::GiveWay();
    }
    CloseOpenSystem(panelId);
}

void UIManager::DestroyPanel(Value obj) {
    if (Ref<Node> node = obj.As<Node>()) node->Destroy();
}

bool UIManager::DestroyTopPanel() {
    if (GuideManager::Instance()->nowGuideVo) return false;
    for (int i = 6; i >= 1; --i) {
        Layer layer = LayerAt(i);
        Ref<BasePanel> panel;
        for (const Ref<BasePanel>& open : *layer.panels)
            if (!GlobalDefine::IsPassingEffect(open->intPanelId)) panel = open;
        if (!panel) continue;
        // A hidden button is none: such a panel waits for an answer, and nothing lies behind it.
        if (panel->closeBgs->IsEmpty() && !(panel->btnCloseBg && panel->btnCloseBg->Active())) return false;
        panel->ClickCloseBg(nullptr);
        return true;
    }
    return false;
}

void UIManager::ClearMainUpPanel(int keepPanel) {
    for (int i = goList->Count() - 1; i >= 0; --i) {
        if (i >= goList->Count() || !goList->At(i)) continue;
        int id = IdOf(goList->At(i));
        switch (static_cast<PANEL_ID>(id)) {
            case PANEL_ID::GuideIconFlyPanel:
            case PANEL_ID::DropItemFlyPanel:
            case PANEL_ID::GuideMaskPanel:
            case PANEL_ID::MainPanel: break;
            default:
                if (id != keepPanel) DestroyInt(id);
        }
    }
}

// ---- frames and the end

void UIManager::AddUpdate(UpdateFunction callback) { updateList->Add(callback); }
void UIManager::RemoveUpdate(UpdateFunction callback) { updateList->Remove(callback); }

void UIManager::OnFrame() {
    for (int i = updateList->Count() - 1; i >= 0; --i)
        if (i < updateList->Count()) {
            UpdateFunction callback = updateList->At(i);
            callback();
        }
}

void UIManager::OnDestroyManager() {}

void UIManager::OnDestroy() {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &UIManager::DestroyPanel));
    OnDestroyManager();
    Events().RemoveListener(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &UIManager::SuccessTip));
}
