#include "client/login/settings/MusicSelectPanel.h"

#include "client/config/StaticMusicPool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/EndlessScrollView.h"

void MusicSelectPanel::Create(CallBackFunctionWithObject callback, Vector3 localPosition) {
    cb = callback;
    tsContainer->Position({tsContainer->Position().x, localPosition.y + 18, 0});
    ShowView();
}

void MusicSelectPanel::ShowView() {
    scrollView->Remove();
    for (const Ref<StaticMusicVo>& track : *AudioManager::instance->playList)
        scrollView->AddChild("UI/SetPanel/MusicSelectPanel/MusicSelectBar", Pack(track, cb));
    scrollView->Init();
}
