#pragma once

#include "engine/prelude.h"

class AudioClip;
class AudioSource;
class StaticMusicVo;

/// Plays the music and the sound effects of the whole game. The player's switches rule both; it stands in the start
/// scene and outlives it.
class AudioManager : public Component {
public:
    static Ref<AudioManager> instance;

    CHILD Ref<AudioSource> yinyueSource;
    RefList<AudioSource> yinxiaoSource = NewList();  // the longest unused first
    int maxYinXiaoCount = 15;
    Ref<AudioClip> backgroundMusic;
    RefList<AudioClip> clips = NewList();       // the scene's effects
    RefList<AudioClip> clipsAlone = NewList();  // loaded when they were first asked for
    float volume = 1;
    float yinxiaovolume = 0.8f;
    RefList<StaticMusicVo> playList = NewList();
    Ref<StaticMusicVo> nowPlay;

    void InitYinXiao(std::string path);
    void InitYinYue();
    void PlayPlayList(Value id);
    Ref<StaticMusicVo> GetMusicVoInList(int id);
    void PlayYinYue(std::string path);
    void PlayYinYue(Ref<AudioClip> clip);
    void ResetYinYue();
    /// Follows the player's switch.
    void ChangeYinYue();
    void ChangeYinXiao();
    void SetLoop(bool loop);
    void SetValue(float value);
    void SetYinXiaoValue(float value);
    /// None when effects are off or the clip is missing.
    Ref<AudioSource> PlayYinXiao(std::string name, RefList<AudioClip> from = nullptr, bool bySwitch = true);
    Ref<AudioSource> PlayYinXiao(std::string folder, std::string name, bool bySwitch = true);
    Ref<AudioSource> PlayYinXiao(Ref<AudioClip> clip);
    /// With all other effects at a fraction of their volume until it has ended.
    Ref<AudioSource> PlayYinXiaoAroundLower(std::string folder, std::string name, float fraction);
    void StopClip(Ref<AudioClip> clip);
    void SetVolume(Value volume);
    Ref<AudioSource> AddYinXiaoAudioSource();
    void RemoveAudioClips(RefList<AudioClip> clips);
    void StopAllYinXiao();

    void OnCreate() override;
};
