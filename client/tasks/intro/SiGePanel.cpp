/*
 * Plays a comic of two figures with subtitles and then moves the tutorial on. OnStart sets two
 * timers, one that starts both figures together and one that ends the panel after destroyTime.
 * Events from anim1 bring text and voice. RemovePanel marks a regular close, and Remove cleans up
 * in either case but advances the guide only after that mark.
 */
#include "client/tasks/intro/SiGePanel.h"

#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/figure/Figure.h"

namespace {
constexpr float StartDelay = 0.1f;
constexpr int StoryStep = 2;

// Pairs an event of the animation with the key of its text. The event's name is also the name of
// the sound, so renaming one here would silence the line.
constexpr struct Subtitle {
    std::string_view event;
    const char* text;
} subtitles[] = {
    {"rexueqingnian", "dishiwupi0841"},  {"renzmbuzai", "dishiwupi0842"},    {"niMUA", "dishiwupi0843"},
    {"jintianzhoumo", "dishiwupi0844"},  {"zhoumojiukeyi", "dishiwupi0845"}, {"gongsishiwojia", "dishiwupi0846"},
    {"jintiangongzuo", "dishiwupi0847"}, {"buyaonijuede", "dishiwupi0848"},  {"996", "dishiwupi0849"},
    {"sipangzi", "dishiwupi0850"},       {"wocaicai", "dishiwupi0851"},      {"yi", "dishiwupi0852"},
    {"aaaa02", "dishiwupi0853"},         {"woqu01", "dishiwupi0854"},
};
}

void SiGePanel::OnStart() {
    btnCloseBg->Active(false);
    OnClick(Bind(this, &SiGePanel::BtnClick), btnMask);
    txtSub->SetText("");
    anim1->AddListener(Bind(this, &SiGePanel::ShowSubtitle));
    for (const Ref<Figure>& figure : {anim1, anim2}) figure->GetNode()->Active(false);
    // Both timers are tied to the panel's node, by which Remove can cancel them if the panel goes
    // early.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &SiGePanel::PlayComic), StartDelay, {}, GetNode());
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &SiGePanel::Close), destroyTime, {}, GetNode());
}

void SiGePanel::PlayComic(Value) {
    for (const Ref<Figure>& figure : {anim1, anim2}) {
        figure->GetNode()->Active(true);
        figure->Play("manhua", false);
    }
}

void SiGePanel::ShowSubtitle(std::string event) {
    auto subtitle = std::ranges::find(subtitles, event, &Subtitle::event);
    // An event that is not in the table changes neither text nor sound.
    if (subtitle == std::end(subtitles)) return;
    txtSub->SetText(Tr(subtitle->text));
    // The clips go into the panel's own list, which Remove hands back to the audio manager.
    AudioManager::instance->PlayYinXiao(event, clips);
}

void SiGePanel::BtnClick(Ref<Node>) { btnCloseBg->Active(true); }

void SiGePanel::Close(Value) {
    // A panel already marked as closed is not destroyed a second time.
    if (!closed) Panels().Destroy(intPanelId);
}

void SiGePanel::RemovePanel() { closed = true; }

void SiGePanel::Remove() {
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    if (AudioManager::instance) AudioManager::instance->RemoveAudioClips(clips);
    if (!closed) return;
    // The exchange returns the old step for the packet and sets the role to the new one. With
    // guideId 1, the packet carries 1 and the role stands at 2. This comes before GuideEvent, so
    // that its listeners find the new step.
    Send<GuidePacket>(std::exchange(Data().roleVo->guideId, StoryStep));
    Events().CallEvent(GameEventTypeDefine::GuideEvent, {});
}
