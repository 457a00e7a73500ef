/*
 * Plays music on one source and effects on a pool of sources. The playlist moves on by a timed
 * call that `PlayPlayList` sets for the end of each track, and music started by path cancels that
 * call. Effects are looked up by name, loaded if need be, and given to a source of the pool. Music
 * that is switched off is muted and runs on, whereas effects are not started at all.
 */
#include "client/ui/audio/AudioManager.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticMusicPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/audio/AudioSource.h"

Ref<AudioManager> AudioManager::instance;

namespace {
const std::string MUSIC = "music/", CHOSEN = "backgroundMusic", LOOP = "backgroundMusicLoop";

Ref<AudioClip> LoadClip(const std::string& path) {
    return Cast<AudioClip>(ResourceManager::instance->StartLoadResource(MUSIC + path));
}

Ref<AudioClip> Named(List<Ref<AudioClip>>& clips, const std::string& name) {
    for (const Ref<AudioClip>& clip : clips)
        if (clip->name == name) return clip;
    return nullptr;
}

bool EffectsOn() { return Data().configVo->YinXiao(); }

void TellMissing(const std::string& name) { Log::Error("音源:" + name + " 不存在"); }
}

void AudioManager::OnCreate() {
    instance = this;
    if (!yinyueSource) yinyueSource = Node::Make("yinyueSource", GetNode())->Add<AudioSource>();
    // The pool must never be empty, since further sources are copied from its first.
    if (yinxiaoSource->IsEmpty()) yinxiaoSource->Add(Node::Make("yinxiaoAudioSource", GetNode())->Add<AudioSource>());
    yinyueSource->Pitch(1);
    yinyueSource->Loop(false);
    SetValue(1);
    SetYinXiaoValue(0.8f);
}

// ---- music

void AudioManager::InitYinYue() {
    playList = Tables().staticMusicPool->GetPlayList();
    int id = 0;
    Number::TryInt(localStorage::getItem(CHOSEN), id);
    // A remembered track that has left the list gives way to the first one.
    if (!GetMusicVoInList(id) && !playList->IsEmpty()) id = playList->First()->id;
    PlayPlayList(id);
}

Ref<StaticMusicVo> AudioManager::GetMusicVoInList(int id) {
    for (const Ref<StaticMusicVo>& track : *playList)
        if (track->id == id) return track;
    return nullptr;
}

void AudioManager::PlayPlayList(Value trackId) {
    int id = trackId.Get<int>();
    yinyueSource->Loop(false);
    // Without this, choosing a track by hand would leave the old call waiting, and it would cut
    // the new track short.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &AudioManager::PlayPlayList));
    Ref<StaticMusicVo> track = GetMusicVoInList(id);
    Ref<AudioClip> clip = track ? LoadClip(track->path) : nullptr;
    // The timed call is already gone here, so the list stops moving on until a track is started
    // again.
    if (!clip) return;
    nowPlay = track;
    PlayYinYue(clip);
    localStorage::setItem(CHOSEN, std::to_string(id));
    Events().CallEvent(GameEventTypeDefine::ChangeMusic, nowPlay);
    // A looped track is started anew by the timed call, not by the source. The setting is read
    // when a track starts, so a change counts from the next start. Otherwise the list goes round:
    // after index 2 of three comes (2 + 1) % 3 = 0.
    int next = id;
    if (localStorage::getItem(LOOP) != "true")
        for (int i = 0; i < playList->Count(); ++i)
            if (playList->At(i) == track) next = playList->At((i + 1) % playList->Count())->id;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &AudioManager::PlayPlayList), clip->Length(), next, GetNode());
}

void AudioManager::PlayYinYue(std::string path) {
    ChangeYinYue();
    // Otherwise the playlist would take over in the middle of this piece.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &AudioManager::PlayPlayList));
    yinyueSource->Loop(true);
    // An empty path leaves the source without a clip.
    PlayYinYue(path.empty() ? nullptr : LoadClip(path));
}

void AudioManager::PlayYinYue(Ref<AudioClip> clip) {
    ChangeYinYue();
    yinyueSource->clip = clip;
    yinyueSource->Play();
}

void AudioManager::ResetYinYue() { PlayYinYue(backgroundMusic); }
void AudioManager::ChangeYinYue() { yinyueSource->Mute(!Data().configVo->YinYue()); }
void AudioManager::ChangeYinXiao() {}  // every effect looks at the switch itself
void AudioManager::SetLoop(bool) {}    // the way music is started decides

void AudioManager::SetValue(float value) {
    volume = value;
    yinyueSource->Volume(value);
}

// ---- effects

void AudioManager::InitYinXiao(std::string path) {
    // Cleared first, so a list that cannot be loaded leaves no clips from an earlier one.
    clips->Clear();
    Ref<TextAsset> list = Cast<TextAsset>(ResourceManager::instance->StartLoadResource(path));
    if (!list) return;
    std::vector<std::string> names = Text::Split(list->text, "\r\n");
    // The first line of the list is not read as a name.
    for (size_t i = 1; i < names.size(); ++i)
        if (!names[i].empty())
            if (Ref<AudioClip> clip = LoadClip(Text::Replace(names[i], "\r", ""))) clips->Add(clip);
}

Ref<AudioSource> AudioManager::PlayYinXiao(std::string name, RefList<AudioClip> from, bool bySwitch) {
    if (bySwitch && !EffectsOn()) return nullptr;
    Ref<AudioClip> clip = Named(from ? *from : *clips, name);
    if (!clip) TellMissing(name);
    return PlayYinXiao(clip);
}

Ref<AudioSource> AudioManager::PlayYinXiao(std::string folder, std::string name, bool bySwitch) {
    if (bySwitch && !EffectsOn()) return nullptr;
    // Clips loaded singly are kept and found by name alone, without the folder, so a name should
    // stand for one clip.
    Ref<AudioClip> clip = Named(*clipsAlone, name);
    if (!clip && (clip = LoadClip(folder + name))) clipsAlone->Add(clip);
    if (!clip) TellMissing(name);
    return PlayYinXiao(clip);
}

/// A silent source, else a new one, else the one that has played longest.
Ref<AudioSource> AudioManager::PlayYinXiao(Ref<AudioClip> clip) {
    if (!clip) return nullptr;
    int free = 0;
    while (free < yinxiaoSource->Count() && yinxiaoSource->At(free)->Playing()) ++free;
    if (free == yinxiaoSource->Count()) {
        // The new source goes to the end, which is just where `free` points.
        if (yinxiaoSource->Count() < maxYinXiaoCount) AddYinXiaoAudioSource();
        else free = 0;
    }
    Ref<AudioSource> source = yinxiaoSource->At(free);
    yinxiaoSource->RemoveAt(free);
    // Moving the source to the end keeps the pool in order of last start. When A, B and C all play
    // and no more may be made, A is taken and the order becomes B, C, A.
    yinxiaoSource->Add(source);
    source->clip = clip;
    source->Play();
    return source;
}

Ref<AudioSource> AudioManager::AddYinXiaoAudioSource() {
    Ref<Node> made = Node::Copy(yinxiaoSource->First()->GetNode(), GameMain::instance->GetNode());
    Ref<AudioSource> source = made->Get<AudioSource>();
    source->Volume(yinxiaovolume);
    // The copied source may be playing at that moment.
    source->Stop();
    yinxiaoSource->Add(source);
    made->Name("yinxiaoAudioSource" + std::to_string(yinxiaoSource->Count()));
    return source;
}

Ref<AudioSource> AudioManager::PlayYinXiaoAroundLower(std::string folder, std::string name, float fraction) {
    Ref<AudioSource> source = PlayYinXiao(folder, name);
    if (!source) return nullptr;
    // Sets all effect sources, this one too, to `fraction` itself, not to a share of the usual
    // volume. `yinxiaovolume` stays as it is and is restored after the clip's length.
    SetVolume(fraction);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &AudioManager::SetVolume), source->clip->Length(), yinxiaovolume,
                                          GetNode());
    return source;
}

void AudioManager::SetVolume(Value volume) {
    for (const Ref<AudioSource>& source : *yinxiaoSource) source->Volume(volume.Get<float>());
}

void AudioManager::SetYinXiaoValue(float value) {
    // Kept for sources made later and for the return from a lowered volume.
    yinxiaovolume = value;
    SetVolume(value);
}

void AudioManager::StopClip(Ref<AudioClip> clip) {
    for (const Ref<AudioSource>& source : *yinxiaoSource)
        if (source->clip == clip) source->Stop();
    // The clip may have lowered the volume and now ends early, so the volume returns at once and
    // the waiting call is dropped.
    SetVolume(yinxiaovolume);
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &AudioManager::SetVolume));
}

void AudioManager::RemoveAudioClips(RefList<AudioClip> clips) {
    for (const Ref<AudioSource>& source : *yinxiaoSource)
        if (source->clip && clips->Contains(source->clip)) {
            source->Stop();
            // Stopping alone would leave the source holding the removed clip.
            source->clip = nullptr;
        }
}

void AudioManager::StopAllYinXiao() {
    // Unlike `StopClip`, this leaves the volume and a waiting return to it alone.
    for (const Ref<AudioSource>& source : *yinxiaoSource) source->Stop();
}
