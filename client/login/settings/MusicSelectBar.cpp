/*
 * Shows one track and passes it to the callback when clicked.
 */
#include "client/login/settings/MusicSelectBar.h"

#include "client/config/StaticMusicPool.h"
#include "client/ui/audio/AudioManager.h"

void MusicSelectBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    Ref<List<Value>> told = data.Get<Ref<List<Value>>>();
    // The places are fixed by Pack in MusicSelectPanel: the track first, the callback second.
    staticMusicVo = told->At(0).Get<Ref<StaticMusicVo>>();
    cb = told->At(1).Get<CallBackFunctionWithObject>();
    txtName->SetText(staticMusicVo->name);
    // The mark is set only here, so it does not follow a later change of track.
    objSelect->Active(AudioManager::instance->nowPlay == staticMusicVo);
}

void MusicSelectBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (cb) cb(staticMusicVo);
}
