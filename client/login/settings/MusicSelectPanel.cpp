/*
 * Lists the playlist and gives every row the same callback, so a click goes straight to the
 * caller.
 */
#include "client/login/settings/MusicSelectPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticMusicPool.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

void MusicSelectPanel::Create(CallBackFunctionWithObject callback, Vector3 localPosition) {
    cb = callback;
    // Only the height follows the button: y = -100 gives -82, while x stays as laid out.
    tsContainer->Position({tsContainer->Position().x, localPosition.y + 18, 0});
    // The rows pack cb as they are made, so it has to be set before this.
    ShowView();
}

void MusicSelectPanel::ShowView() {
    scrollView->Remove();
    RefList<StaticMusicVo> tracks = Tables().staticMusicPool->GetPlayList();
    for (const Ref<StaticMusicVo>& track : *tracks)
        scrollView->AddChild("UI/SetPanel/MusicSelectPanel/MusicSelectBar", Pack(track, cb));
    scrollView->Init();
}
