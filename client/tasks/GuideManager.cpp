#include "client/tasks/GuideManager.h"

#include "client/config/StaticGuidePool.h"

Ref<GuideManager> GuideManager::_instance;

Ref<GuideManager> GuideManager::Instance() {
    if (!_instance) _instance = New<GuideManager>();
    return _instance;
}

void GuideManager::Init() {
    nowStep = nowIndex = 0;
    nowGuideVo = nullptr;
}

void GuideManager::Destroy() {
    guideBtns->Clear();
    nowGuideVo = nullptr;
}

int GuideManager::Find(int panelId, const Ref<Node>& btn) {
    for (int i = 0; i < guideBtns->Count(); ++i)
        if (guideBtns->At(i)->panelId == panelId && guideBtns->At(i)->btn->Name() == btn->Name()) return i;
    return -1;
}

void GuideManager::AddGuideBtns(int panelId, Ref<Node> btn) {
    if (Find(panelId, btn) >= 0) return;
    Ref<GuideBtnInfo> info = New<GuideBtnInfo>();
    info->panelId = panelId;
    info->btn = btn;
    guideBtns->Add(info);
}

void GuideManager::RemoveGuideBtns(int panelId, Ref<Node> btn) {
    if (int at = Find(panelId, btn); at >= 0) guideBtns->RemoveAt(at);
}
