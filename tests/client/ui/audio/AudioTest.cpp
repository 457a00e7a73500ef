/*
 * Checks music, sounds and the sound scripts of effects against the test's clock. The constructor
 * writes wave files of known length, lists of names and a music table, so the seconds that pass
 * tell which clip should be playing. Music runs through the one yinyueSource, while sounds share
 * up to fifteen sources in yinxiaoSource. Stored strings choose the track to begin with and
 * whether it repeats, and configVo switches music and sounds separately.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticMusicPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/legacy/EffectRandomSound.h"
#include "client/legacy/EffectSound.h"
#include "client/legacy/RandomTalk.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/assets/Resources.h"
#include "engine/audio/AudioSource.h"
#include "engine/storage/Files.h"
#include "tests/client/config/Filled.h"
#include "tests/client/ui/PanelsTest.h"

/// The player of sounds, with some that this test writes.
class AudioTest : public PanelsTest {
public:
    AudioTest() {
        for (auto [name, seconds] : {std::pair{"a", 2}, {"b", 3}, {"long", 60}, {"hit", 1}, {"spell/fire", 1}})
            WriteSound(name, seconds);
        // missing has no file and is left out, so three clips load, with hit as the first. The
        // carriage returns matter: Bare.txt does without them and yields no clips.
        Files::Write(storage + "/app/music/ConfigMainScene.txt", "names\r\nhit\r\nmissing\r\nlong\r\na\r\n");
        Files::Write(storage + "/app/music/Bare.txt", "names\nhit\nlong\n");
        // A 0 in the last column keeps a track out of the list: 5 is followed by 3, and 3 by 5,
        // not by 4.
        Tables().staticMusicPool = Filled<StaticMusicPool>({"3,first,a,1", "4,hidden,a,0", "5,second,b,1"});
        // Loads the clips, so their files and the list must be written by now.
        audio->InitYinXiao("music/ConfigMainScene");
    }

    void WriteSound(const std::string& name, int seconds) {
        constexpr int Rate = 8000;
        std::string wave;
        auto number = [&](uint32_t value, int bytes) {
            for (int i = 0; i < bytes; ++i) wave += static_cast<char>(value >> (8 * i));
        };
        // Two bytes a sample at 8000 samples a second: 2 seconds make 32000 bytes. The RIFF size
        // also counts the 36 header bytes after it, 32036 in all.
        uint32_t size = static_cast<uint32_t>(seconds * Rate * 2);
        wave += "RIFF";
        number(36 + size, 4);
        wave += "WAVEfmt ";
        number(16, 4);
        number(1, 2);  // plain samples
        number(1, 2);  // of one channel
        number(Rate, 4);
        number(Rate * 2, 4);
        number(2, 2);
        number(16, 2);
        wave += "data";
        number(size, 4);
        Files::Write(storage + "/app/music/" + name + ".wav", wave + std::string(size, '\1'));
    }
    // A muted track still counts as playing; an empty string means that none is.
    std::string Playing() { return audio->yinyueSource->Playing() ? audio->yinyueSource->clip->name : ""; }

    Ref<AudioManager> audio = AudioManager::instance;
};

TEST_F(AudioTest, TheListPlaysInItsOrderAndFromItsStartAgain) {
    std::vector<int> told;
    Events().AddListener(GameEventTypeDefine::ChangeMusic,
                         [&](Value track) { told.push_back(track.As<StaticMusicVo>()->id); });
    localStorage::setItem("backgroundMusic", "5");
    audio->InitYinYue();
    EXPECT_EQ(Playing(), "b");
    EXPECT_FALSE(audio->yinyueSource->Loop());
    Seconds(3.1f);
    EXPECT_EQ(Playing(), "a");
    EXPECT_EQ(localStorage::getItem("backgroundMusic"), "3");
    // From the next end on the same track.
    localStorage::setItem("backgroundMusicLoop", "true");
    // Set while a plays, the loop does not hold a back: b still follows, and repeats from then on.
    // A repeat is told like a new track, which gives the last two 5s.
    Seconds(2.1f);
    EXPECT_EQ(Playing(), "b");
    Seconds(3.1f);
    EXPECT_EQ(Playing(), "b");
    EXPECT_EQ(told, (std::vector{5, 3, 5, 5}));
    // A track of its own ends the list.
    audio->PlayYinYue("long");
    Seconds(10);
    EXPECT_EQ(Playing(), "long");
    EXPECT_TRUE(audio->yinyueSource->Loop());
    audio->PlayYinYue("");
    EXPECT_EQ(Playing(), "");
    // What was stored may be gone or nonsense.
    localStorage::setItem("backgroundMusic", "abc");
    audio->InitYinYue();
    EXPECT_EQ(Playing(), "a");
}

TEST_F(AudioTest, ASoundThatIsDecodedWhileItPlaysKeepsItsLength) {
    auto start = [&](const std::string& name) {
        Ref<AudioSource> source = Node::Make("source")->Add<AudioSource>();
        source->clip =
            Cast<AudioClip>(Resources::Decode(".wav", *Files::Read(storage + "/app/music/" + name + ".wav")));
        source->Play();
        return source;
    };
    WriteSound("tune", 7);
    Ref<AudioSource> once = start("tune"), looping = start("tune");
    looping->Loop(true);
    Seconds(6.9f);
    EXPECT_TRUE(once->Playing());
    Seconds(0.2f);
    EXPECT_FALSE(once->Playing());
    EXPECT_TRUE(looping->Playing());

    // At this pitch every frame outlasts a piece, as a stalled frame would: it goes on, and does not begin again.
    Ref<AudioSource> hurried = start("long");
    // 60 s at 200 times the speed last 0.3 s: still playing after 0.25 s, over after 0.55 s.
    hurried->Pitch(200);
    Seconds(0.25f);
    EXPECT_TRUE(hurried->Playing());
    Seconds(0.3f);
    EXPECT_FALSE(hurried->Playing());
}

TEST_F(AudioTest, TheSwitchesRule) {
    audio->PlayYinYue("long");
    // Switching music off only mutes the source; the track runs on and can be heard again later.
    Data().configVo->SetYinYue(false);
    EXPECT_TRUE(audio->yinyueSource->Mute());
    EXPECT_EQ(Playing(), "long");
    Data().configVo->SetYinYue(true);
    EXPECT_FALSE(audio->yinyueSource->Mute());

    Ref<AudioSource> heard = audio->PlayYinXiao("long");
    ASSERT_TRUE(heard);
    EXPECT_EQ(heard->Volume(), 0.8f);
    Data().configVo->SetYinXiao(false);
    problems.clear();
    // With sounds off a call returns nothing and stays quiet, even about a name that does not
    // exist.
    EXPECT_FALSE(audio->PlayYinXiao("hit"));
    EXPECT_FALSE(audio->PlayYinXiao("no such sound"));
    EXPECT_FALSE(audio->PlayYinXiao("spell/", "fire"));
    EXPECT_TRUE(problems.empty());
    // The last argument, false, passes over the switch. A sound begun before switching off plays
    // on as well.
    EXPECT_TRUE(audio->PlayYinXiao("spell/", "fire", false));
    EXPECT_TRUE(heard->Playing());
    Data().configVo->SetYinXiao(true);
    EXPECT_FALSE(audio->PlayYinXiao("no such sound"));
    EXPECT_TRUE(Logged("音源:no such sound 不存在"));
}

TEST_F(AudioTest, OnlySoManySoundAtOnce) {
    EXPECT_EQ(audio->clips->Count(), 3);
    std::vector<Ref<AudioSource>> sources;
    for (int i = 0; i < 15; ++i) sources.push_back(audio->PlayYinXiao("long"));
    EXPECT_EQ(audio->yinxiaoSource->Count(), 15);
    EXPECT_EQ(sources[1]->GetNode()->Name(), "yinxiaoAudioSource2");
    // The sixteenth takes the place of the first; a silent one is taken before that.
    EXPECT_EQ(audio->PlayYinXiao("hit"), sources[0]);
    // The first source was just renewed, so the second is now the oldest. After 1.1 s hit is over
    // and its source is free, which puts it ahead of the turn; then the turn goes on with the
    // third.
    EXPECT_EQ(audio->PlayYinXiao("long"), sources[1]);
    Seconds(1.1f);
    EXPECT_EQ(audio->PlayYinXiao("long"), sources[0]);
    EXPECT_EQ(audio->PlayYinXiao("long"), sources[2]);
    audio->InitYinXiao("music/Bare");
    EXPECT_TRUE(audio->clips->IsEmpty());
}

TEST_F(AudioTest, AVoiceLowersTheOthers) {
    Ref<AudioSource> noise = audio->PlayYinXiao("long");
    ASSERT_TRUE(audio->PlayYinXiaoAroundLower("spell/", "fire", 0.3f));
    EXPECT_EQ(noise->Volume(), 0.3f);
    Seconds(1.1f);
    EXPECT_EQ(noise->Volume(), 0.8f);
    Ref<AudioSource> voice = audio->PlayYinXiaoAroundLower("spell/", "fire", 0.3f);
    // Stopping the voice by its clip gives the others their volume back at once, not just when it
    // runs out.
    audio->StopClip(voice->clip);
    EXPECT_FALSE(voice->Playing());
    EXPECT_EQ(noise->Volume(), 0.8f);
}

TEST_F(AudioTest, EffectsBringTheirOwnSounds) {
    Ref<AudioClip> hit = audio->clips->First();
    Ref<EffectSound> sound = Node::Make("effect")->Add<EffectSound>();
    sound->audioClip = hit;
    // The first play comes after 1 s and the next ones 2 s from start to start; 2.5 times become
    // three plays. A play lasts 1 s, so readings a second apart find it at 1, 3 and 5.
    sound->delayTime = 1;
    sound->playTimes = 2.5f;
    sound->playDelayTime = 2;
    std::string heard;
    for (int second = 0; second < 8; ++second) {
        Seconds(1);
        Frames(2);
        heard += sound->audioSource && sound->audioSource->Playing() ? "x" : "-";
    }
    EXPECT_EQ(heard, "x-x-x---");

    Ref<Node> lasting = Node::Make("lasting"), brief = Node::Make("brief");
    Ref<EffectRandomSound> any = brief->Add<EffectRandomSound>();
    any->audioClip->Add(hit);
    // The source sits on another node, so the sound outlives the effect, which destroys itself.
    any->audioSource = lasting->Add<AudioSource>();
    Frames(3);
    EXPECT_FALSE(brief);
    EXPECT_TRUE(lasting->Get<AudioSource>()->Playing());

    Ref<RandomTalk> talk = Node::Make("talk")->Add<RandomTalk>();
    // With an empty list nothing plays; with a clip in it the sound switch decides.
    talk->PlaySound();
    EXPECT_FALSE(talk->audioSource->Playing());
    talk->audioClip->Add(hit);
    Data().configVo->SetYinXiao(false);
    talk->PlaySound();
    EXPECT_FALSE(talk->audioSource->Playing());
    Data().configVo->SetYinXiao(true);
    talk->PlaySound();
    EXPECT_TRUE(talk->audioSource->Playing());
}
