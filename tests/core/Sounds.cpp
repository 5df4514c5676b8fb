/*
 * Plays sounds and music through SoundsManager and checks what is heard after a given number of
 * frames. Sounds run on pooled sources below the manager, and Heard lists them by the folder of
 * their clip. Music plays on objects of its own, which MusicVolume finds by name. Pauses, wishes
 * for music and volume factors are told apart by numbers that the caller picks. The last test
 * needs no manager: it searches code and content for names of sounds and looks for their files.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <regex>
#include <set>

#include "game/combat/effects/SoundSource.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/bundle/AssetBundleSoundData.h"
#include "runtime/audio/AudioSource.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
class Sounds : public testing::Test {
 protected:
  using Names = std::multiset<std::string>;

  void SetUp() override {
    Saved::Open(folder.path);
    // Has to be saved before the manager is made, or the music might be taken for switched off.
    Saved::SetInt("MusicState", 1);
    Scenes::MakeEmpty("Test");
    // An event manager that is already there is used and left alone. Only one made here is
    // destroyed in TearDown.
    if (!EventManager::instance) events = SceneObject::Create("Events").Add<EventManager>().object;
    manager = Copy(Content::LoadTemplate("Managers/Core/SoundsManager"))->Get<SoundsManager>();
  }
  void TearDown() override {
    PauseStack::ForceRestoreAndUnpause();
    manager->MuteSound(false);
    Destroy(Ref<SceneObject>(manager->object));
    if (events) Destroy(events);
    Play(0.1f);
  }

  // Rounds to the nearest whole number of frames: 0.05 seconds are three, and 1 / 60.0f is exactly
  // one.
  static void Play(float seconds) {
    for (int i = 0; i < std::lround(seconds * 60); i++) Loop::Frame(1 / 60.0f);
  }
  // As a window does it.
  static void SetPaused(bool on) {
    on ? PauseStack::Pause(1) : PauseStack::TryUnpause(1);
    EventManager::TriggerEvent(on ? GameEventType::ON_GAME_PAUSED : GameEventType::ON_GAME_UNPAUSED);
  }
  // The folders of all sounds that play now.
  Names Heard() const {
    // A multiset keeps doubles, so two sounds of one name count as two.
    Names names;
    for (const Ref<SoundSource>& sound : manager->GetAllBelow<SoundSource>())
      if (sound->Source->IsPlaying())
        names.insert(std::filesystem::path(sound->Source->clip->file).parent_path().filename());
    return names;
  }
  // Music that is missing or not playing counts as volume 0, so tests needn't tell these cases
  // apart.
  static float MusicVolume(const std::string& name) {
    Ref<SceneObject> music = SceneObject::FindInScenes("Music: " + name);
    return music && music->Get<AudioSource>()->IsPlaying() ? music->Get<AudioSource>()->volume : 0;
  }

  TemporaryFolder folder;
  Ref<SceneObject> events;
  Ref<SoundsManager> manager;
};

TEST_F(Sounds, KeepToTheMostOfOneName) {
  for (int i = 0; i < 3; i++) SoundsManager::PlaySound("WoodHit", {.maxAmountOnScene = 2});
  EXPECT_EQ(Heard(), Names()) << "not before the next frame";
  Play(0.05f);
  EXPECT_EQ(Heard(), Names({"WoodHit", "WoodHit"}));
  EXPECT_FALSE(manager->LastSource) << "the third was refused";
  // Long enough for the clips to end. The sound played after it shows that ended ones no longer
  // count towards the two allowed.
  Play(0.8f);
  EXPECT_EQ(manager->transform.ChildCount(), 0) << "they are back in their pool";
  SoundsManager::PlaySound("WoodHit", {.maxAmountOnScene = 2});
  Play(0.05f);
  EXPECT_EQ(Heard(), Names({"WoodHit"}));
}

TEST_F(Sounds, KeepToTheLimitOfAllButLoopsDoNotCount) {
  manager->soundCountLimit = 2;
  // The second round shows that ReleaseAllSounds also sets the count back. If it didn't, the limit
  // would already be reached.
  for (int round = 0; round < 2; round++) {
    SoundsManager::PlayLoop("CatapultAiming", 1);
    // With SoundRepeat::Once a sound starts at once and not in the next frame, so Heard can be
    // asked without playing on. The third one is over the limit.
    for (int i = 0; i < 3; i++) SoundsManager::PlaySound("WoodHit", SoundRepeat::Once);
    SoundsManager::PlayLoop("CatapultAiming", 2);
    EXPECT_EQ(Heard(), Names({"CatapultAiming", "CatapultAiming", "WoodHit", "WoodHit"}));
    SoundsManager::ReleaseAllSounds();
    EXPECT_EQ(Heard(), Names());
  }
}

TEST_F(Sounds, VaryByChanceUnlessAVariantIsNamed) {
  std::set<std::string> files;
  for (int i = 0; i < 20; i++) {
    SoundsManager::PlaySound("WoodHit", SoundRepeat::Once);
    files.insert(manager->LastSource->Source->clip->file);
  }
  EXPECT_GT(files.size(), 2u);
  // Here the variant is given by the name of its clip, so chance has no part in it.
  SoundsManager::PlaySound("WoodHit", "2", 5, SoundRepeat::Once);
  EXPECT_EQ(manager->LastSource->Source->clip->Name(), "2");
}

TEST_F(Sounds, LoopOnceForEachObjectUntilTheyAreStopped) {
  // Object 1 asks twice but gets one loop, which makes two in all with that of object 2.
  for (int object : {1, 1, 2}) SoundsManager::PlayLoop("CatapultAiming", object);
  Play(2);
  EXPECT_EQ(Heard().size(), 2u);
  SoundsManager::StopSound("CatapultAiming", 2);
  // Without an object this doesn't reach the loop of object 1, which plays on.
  SoundsManager::StopSound("CatapultAiming");
  EXPECT_TRUE(SoundsManager::IsSoundExist("CatapultAiming", 1));
  EXPECT_EQ(Heard().size(), 1u);

  Ref<AudioSource> source = manager->GetBelow<AudioSource>();
  SoundsManager::StopSound("CatapultAiming", 1, 1);
  Play(0.5f);
  // Half of the one-second fade is over, and the volume is 0.5 * 0.5 = 0.25, where an even fade
  // would be at 0.5.
  EXPECT_NEAR(source->volume, 0.25f, 0.05f) << "most of it goes first";
  Play(0.6f);
  EXPECT_EQ(Heard(), Names());
}

// The end of a fight silences all. Whoever is on the field after a continue has come anew, but the rain has never left.
TEST_F(Sounds, OfTheRainComeBackWithAContinue) {
  Copy(Content::LoadTemplate("Effects/Rain"));
  SoundsManager::ReleaseAllSounds();
  // The rain starts its loop again on this event. Nothing else asks for it after the release.
  EventManager::continueLevel();
  EXPECT_EQ(Heard(), Names({"Rain"}));
}

TEST_F(Sounds, AreLeftAloneByTheEndAndTheFadeOfTheOneBefore) {
  SoundsManager::PlaySound("WoodHit", 1, SoundRepeat::Once);
  Ref<SoundSource> used = manager->LastSource;
  SoundsManager::StopSound("WoodHit", 1, 0.5f);
  // Ends the sound in the middle of its fade and frees the source, which the loop then takes over.
  // Neither the rest of the fade nor the end of the old clip may touch it.
  SoundsManager::StopSound("WoodHit", 1);
  SoundsManager::PlayLoop("CatapultAiming", 1);
  // If the loop ran on another source, the checks below would prove nothing.
  ASSERT_EQ(manager->LastSource, used);
  Play(1);
  EXPECT_EQ(Heard(), Names({"CatapultAiming"}));
  EXPECT_EQ(used->Source->volume, 1);
}

TEST_F(Sounds, PauseWithTheGameButTheClickThatPausedItIsHeard) {
  SoundsManager::PlayLoop("CatapultAiming", 1);
  SoundsManager::PlayLoop("StoneBroke", 2, {.chanell = SoundChanel::Ui});
  // This one waits for the next frame, by which time the game is paused, and is heard all the
  // same.
  SoundsManager::PlaySound("Click");
  SetPaused(true);
  // A loop asked for during the pause is kept and starts when the game goes on. Those on the Ui
  // channel play through it.
  SoundsManager::PlayLoop("WoodHit", 3, {.chanell = SoundChanel::Fx});
  Play(0.04f);
  EXPECT_EQ(Heard(), Names({"StoneBroke", "Click"}));
  Play(1);
  SetPaused(false);
  EXPECT_EQ(Heard(), Names({"CatapultAiming", "StoneBroke", "WoodHit"}));
}

TEST_F(Sounds, AreAsLoudAsAllFactorsOfTheirOutput) {
  SoundsManager::PlayLoop("CatapultAiming", 1);
  Ref<AudioGroup> group = manager->LastSource->Source->group;
  manager->OutputFx().VolumeMultipliers().Set(-5, 0.5f);
  manager->MuteSound(true);
  // The scale is 20 times the natural logarithm: 20 * ln(0.001) = -138.16, so mute stays a finite
  // value. Once it is lifted, the factor 0.5 gives 20 * ln(0.5) = -13.86.
  EXPECT_NEAR(group->decibels, -138.16f, 0.01f);
  EXPECT_EQ(manager->OutputMusic().Output()->decibels, 0);
  SoundsManager::PlayLoop("CatapultAiming", 2);
  manager->MuteSound(false);
  EXPECT_EQ(Heard().size(), 1u) << "what was asked for meanwhile stays unheard";
  EXPECT_NEAR(group->decibels, -13.86f, 0.01f);
  // Takes the factor out again, so that it doesn't weigh on the output any longer.
  manager->OutputFx().VolumeMultipliers().Remove(-5);
}

TEST_F(Sounds, AreNotRepeatedWithinTheirThreshold) {
  SpamTresholdCoroutineHolder holder;
  int started = 0;
  for (int frame = 0; frame < 80; frame++) {
    SoundsManager::PlaySound(PlaySoundSettings{.soundName = "WoodHit"}, holder);
    Play(1 / 60.0f);
    // Emptying LastSource after each frame makes every start count once. In 80 frames, or 1.33
    // seconds, three starts mean a gap of about half a second.
    started += static_cast<bool>(std::exchange(manager->LastSource, {}));
  }
  EXPECT_EQ(started, 3);
}

TEST_F(Sounds, OfABundleTakeThePlaceOfPackagedOnes) {
  AssetBundleSoundData table;
  // Both entries claim "Click", and the first one wins. As Heard goes by folders, the click from
  // the bundle shows up as "WoodHit".
  table.allImportedSounds = {{"Click", Content::LoadAll<Sound>("WoodHit")},
                             {"Click", Content::LoadAll<Sound>("Confeti")}};
  manager->NewBundleDataLoaded(table, AssetBundleType::WINTER);
  Play(0.2f);
  SoundsManager::PlaySound("Click", SoundRepeat::Once);
  EXPECT_EQ(Heard(), Names({"WoodHit"}));
}

TEST_F(Sounds, GoRoundInTheTestersPlayer) {
  // Going back from the start leads to the last file, and going on from there leads to the first.
  EXPECT_EQ(manager->PrevTestSound("WoodHit"), std::to_string(SoundsManager::GetSoundsFilesAmount("WoodHit")));
  EXPECT_EQ(manager->NextTestSound("WoodHit"), "1");
  manager->PlayerClosed();
  manager->PlayTestSound();
  EXPECT_FALSE(manager->GetBelow<AudioSource>()->IsPlaying());
}

TEST_F(Sounds, FadeTheMusicIntoWhatWasAskedForLast) {
  auto& music = SoundsManager::BackgroundMusicStack;
  // Nobody has asked for music yet: "Background" is what plays when there is no wish. A change
  // takes about a second, hence the 1.1.
  Play(1.1f);
  EXPECT_EQ(MusicVolume("Background"), 1);
  SetPaused(true);
  EXPECT_TRUE(music.PlayBackgroundAltMusic(-7, 0.8f));
  EXPECT_FALSE(music.PlayBackgroundMusic(-7)) << "has asked already";
  Play(0.3f);
  EXPECT_GT(MusicVolume("Background"), 0.1f);
  EXPECT_GT(MusicVolume("Background_Alt"), 0.1f);
  Play(0.8f);
  EXPECT_EQ(MusicVolume("Background"), 0);
  EXPECT_FLOAT_EQ(MusicVolume("Background_Alt"), 0.8f);

  music.PlayBossEncounterMusic();
  // Takes back the wish that lies below the boss music, so what is heard doesn't change.
  EXPECT_TRUE(music.StopMusic(-7));
  Play(1.1f);
  EXPECT_EQ(MusicVolume("BossEncouter"), 1);
  SoundsManager::ReleaseAllSounds();
  EXPECT_FALSE(music.StopBossEncounterMusic()) << "gone with the sounds";
  Play(0.2f);
  // Comes in the middle of the fade back to "Background", which has to go on as if nothing had
  // happened.
  SoundsManager::ReleaseAllSounds();  // as on the way from a pause to another scene
  EXPECT_GT(MusicVolume("BossEncouter"), 0.5f) << "it is not cut off";
  Play(1.1f);
  EXPECT_EQ(MusicVolume("Background"), 1);
  EXPECT_EQ(MusicVolume("BossEncouter"), 0);
}

TEST_F(Sounds, KeepTheSameMusicPlayingAtAnotherVolume) {
  Play(1.1f);
  SoundsManager::BackgroundMusicStack.PlayBackgroundMusic(-7, 0.5f);
  Play(0.1f);
  // The track neither stops nor begins anew: it glides from 1 to 0.5 and is still near the top
  // after a tenth of a second.
  EXPECT_GT(MusicVolume("Background"), 0.8f);
  Play(1.1f);
  EXPECT_EQ(MusicVolume("Background"), 0.5f);
}

// As when one window closes and the next opens.
TEST_F(Sounds, LetAWishForMusicThatIsSoonTakenBackPassSoftly) {
  Play(1.1f);
  SoundsManager::BackgroundMusicStack.PlayBackgroundAltMusic(-7);
  Play(0.1f);
  SoundsManager::BackgroundMusicStack.StopMusic(-7);
  // Looks at every tenth of a second, since a dip in between would be missed by a check at the end
  // alone.
  for (int i = 0; i < 11; i++) {
    Play(0.1f);
    EXPECT_GT(MusicVolume("Background"), 0.8f);
    EXPECT_LT(MusicVolume("Background_Alt"), 0.2f);
  }
  EXPECT_EQ(MusicVolume("Background"), 1);
  EXPECT_EQ(MusicVolume("Background_Alt"), 0);
}

TEST_F(Sounds, BeginNoMusicWhileItIsSwitchedOff) {
  Saved::SetInt("MusicState", 0);
  manager->StopMusic();
  // Goes through the stack and the next line through the manager, as both ways have to heed the
  // setting.
  SoundsManager::BackgroundMusicStack.PlayMusic("VipPromo");
  manager->PlayMusic("Background_Alt");
  Play(1.1f);
  for (const char* name : {"Background", "VipPromo", "Background_Alt"}) EXPECT_EQ(MusicVolume(name), 0) << name;
}

TEST_F(Sounds, LetADirectMusicTakeOverFromTheOneBefore) {
  manager->PlayMusic("Background_Alt");
  EXPECT_EQ(MusicVolume("Background_Alt"), 0.75f);
  manager->PlayMusic("VipPromo");
  Play(1.2f);
  SoundsManager::ReleaseAllSounds();
  // The track before is not just silent but gone with its object, while the new one outlasts the
  // release of all sounds.
  EXPECT_FALSE(SceneObject::FindInScenes("Music: Background_Alt"));
  EXPECT_EQ(MusicVolume("VipPromo"), 0.75f);
  manager->MusicVolumeFade(0.25f, 0.5f);
  Play(0.2f);
  EXPECT_GT(MusicVolume("VipPromo"), 0.3f);
  Play(0.4f);
  EXPECT_EQ(MusicVolume("VipPromo"), 0.25f);
}

// Every name that code or content gives to a sound has its folder.
TEST(SoundFiles, ExistForAllThatIsPlayed) {
  // Three forms are found: a name passed to one of the sound calls, one set to a field such as
  // soundName with = or :, and one passed to PlayMusic. The optional quote after the field lets
  // keys in JSON match as well.
  const std::regex named(
      R"re((?:PlaySound|PlayLoop|StopSound)\("(\w+)"|(?:[sS]ound\w*|[sS]fx)"?\s*[=:]\s*"(\w+)"|PlayMusic\([^"]*"(\w+)")re");
  std::set<std::string> names;
  for (const std::filesystem::path& root : {Content::Folder().parent_path() / "game", Content::Folder()})
    for (const auto& file : std::filesystem::recursive_directory_iterator(root)) {
      if (std::string ending = file.path().extension(); ending != ".cpp" && ending != ".h" && ending != ".json")
        continue;
      std::ifstream stream(file.path());
      std::string text(std::istreambuf_iterator<char>(stream), {});
      for (std::sregex_iterator match(text.begin(), text.end(), named), end; match != end; ++match)
        names.insert((*match)[1].str() + (*match)[2].str() + (*match)[3].str());
    }
  // Guards against a search that finds next to nothing, in which case the loop below would pass
  // without checking much.
  EXPECT_GT(names.size(), 10u);
  for (const std::string& name : names) {
    std::vector<Ref<Sound>> clips = Content::LoadAll<Sound>(name);
    EXPECT_FALSE(clips.empty()) << "tools/sounds has no " << name;
    for (const Ref<Sound>& clip : clips) EXPECT_GT(clip->Length(), 0.03f) << clip->file;
  }
}
}  // namespace
