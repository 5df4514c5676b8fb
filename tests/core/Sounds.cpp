#include <gtest/gtest.h>

#include <fstream>
#include <regex>
#include <set>

#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
using Chanel = SoundsManager::SoundChanel;

class Sounds : public testing::Test {
 protected:
  void SetUp() override {
    Saved::Open(folder.path);
    Saved::SetInt("MusicState", 1);
    Scenes::MakeEmpty("Test");
    SceneObject::Create("SoundsManager").Add<SoundsManager>();
  }
  void TearDown() override {
    PauseStack::ForceRestoreAndUnpause();
    Destroy(Ref<SceneObject>(SoundsManager::instance->object));
    Play(0.1f);
  }
  static void Play(float seconds) {
    for (int i = 0; i < std::lround(seconds * 60); i++) Loop::Frame(1 / 60.0f);
  }
  // The names of all that is heard now, sounds and music.
  static std::multiset<std::string> Heard() {
    std::multiset<std::string> names;
    for (const Ref<AudioSource>& source : SoundsManager::instance->object.GetAll<AudioSource>())
      if (source->IsPlaying() && !source->mute && source->volume > 0) names.insert(NameOf(*source));
    names.erase("Background");
    return names;
  }
  static std::string NameOf(const AudioSource& source) {
    return std::filesystem::path(source.clip->file).parent_path().filename();
  }
  static float MusicVolume(const std::string& name) {
    for (const Ref<AudioSource>& source : SoundsManager::instance->object.GetAll<AudioSource>())
      if (source->clip && NameOf(*source) == name && source->IsPlaying()) return source->volume;
    return 0;
  }
  using Names = std::multiset<std::string>;

  TemporaryFolder folder;
};

TEST_F(Sounds, KeepToTheMostOfOneName) {
  for (int i = 0; i < 3; i++) SoundsManager::PlaySound("WoodHit", 1, 2);
  SoundsManager::PlaySound("NoSuchSound");
  Play(0.05f);
  EXPECT_EQ(Heard(), Names({"WoodHit", "WoodHit"}));
  Play(0.3f);
  EXPECT_EQ(Heard(), Names()) << "they are over";
  SoundsManager::PlaySound("WoodHit", 1, 2);
  Play(0.05f);
  EXPECT_EQ(Heard(), Names({"WoodHit"}));
}

TEST_F(Sounds, VaryByChance) {
  std::set<std::string> files;
  for (int i = 0; i < 20; i++) SoundsManager::PlaySound("WoodHit");
  Play(0.05f);
  for (const Ref<AudioSource>& source : SoundsManager::instance->object.GetAll<AudioSource>())
    files.insert(source->clip->file);
  EXPECT_GT(files.size(), 2u);
}

TEST_F(Sounds, LoopOnceForEachObject) {
  for (int object : {1, 1, 2}) SoundsManager::PlayLoop("CatapultAiming", object);
  Play(2);
  EXPECT_EQ(Heard(), Names({"CatapultAiming", "CatapultAiming"}));
  SoundsManager::StopSound("CatapultAiming", 2);
  SoundsManager::StopSound("CatapultAiming", 3);
  EXPECT_EQ(Heard().size(), 1u);
  SoundsManager::ReleaseAllSounds();
  EXPECT_EQ(Heard(), Names());
}

TEST_F(Sounds, PauseWithTheGameButTheClickThatPausedItIsHeard) {
  SoundsManager::PlayLoop("CatapultAiming", 1);
  SoundsManager::PlayLoop("CatapultAiming", 2, 1, Chanel::Ui);
  SoundsManager::PlaySound("Click");
  PauseStack::Pause(1);
  SoundsManager::PlaySound("WoodHit", 1, 0, 1, Chanel::Fx);
  Play(0.04f);
  EXPECT_EQ(Heard(), Names({"CatapultAiming", "Click"}));
  Play(3);
  PauseStack::TryUnpause(1);
  EXPECT_EQ(Heard(), Names({"CatapultAiming", "CatapultAiming", "WoodHit"}));
}

TEST_F(Sounds, AreMutedWithAllThatBeginsMeanwhile) {
  SoundsManager::PlayLoop("CatapultAiming", 1);
  SoundsManager::instance->MuteSound(true);
  SoundsManager::PlayLoop("CatapultAiming", 2);
  EXPECT_EQ(Heard(), Names());
  SoundsManager::instance->MuteSound(false);
  EXPECT_EQ(Heard().size(), 1u);
}

TEST_F(Sounds, StayMutedAfterARestart) {
  Saved::SetInt("SoundState", 0);
  Play(0.1f);
  EXPECT_FALSE(SoundsManager::instance->IsSoundsEnabled());
}

TEST_F(Sounds, FadeTheMusicIntoWhatWasAskedForLast) {
  auto& music = SoundsManager::BackgroundMusicStack;
  Play(1.1f);
  EXPECT_EQ(MusicVolume("Background"), 1);
  PauseStack::Pause(1);
  EXPECT_TRUE(music.PlayMusic(7, "Background_Alt", 0.8f));
  EXPECT_FALSE(music.PlayMusic(7, "Background")) << "has asked already";
  Play(0.5f);
  EXPECT_NEAR(MusicVolume("Background"), 0.5f, 0.05f);
  EXPECT_NEAR(MusicVolume("Background_Alt"), 0.5f, 0.05f);
  Play(0.6f);
  EXPECT_EQ(MusicVolume("Background"), 0);
  EXPECT_EQ(MusicVolume("Background_Alt"), 0.8f);

  music.PlayMusic(8, "Background");
  EXPECT_TRUE(music.StopMusic(7));
  EXPECT_FALSE(music.StopMusic(7));
  SoundsManager::ReleaseAllSounds();
  EXPECT_FALSE(music.StopMusic(8)) << "gone with the sounds";
  Play(1.1f);
  EXPECT_EQ(MusicVolume("Background"), 1);
  Saved::SetInt("MusicState", 0);
  Play(1.1f);
  EXPECT_EQ(MusicVolume("Background"), 0);
}

// Every name that code or content gives to a sound has its folder.
TEST(SoundFiles, ExistForAllThatIsPlayed) {
  const std::regex named(
      R"re((?:PlaySound|PlayLoop|StopSound)\("(\w+)"|\w*[sS]ound\w*"?\s*[=:]\s*"(\w+)"|PlayMusic\([^"]*"(\w+)")re");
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
  EXPECT_GT(names.size(), 10u);
  for (const std::string& name : names) {
    std::vector<Ref<Sound>> clips = Content::LoadAll<Sound>(name);
    EXPECT_FALSE(clips.empty()) << "tools/sounds has no " << name;
    for (const Ref<Sound>& clip : clips) EXPECT_GT(clip->Length(), 0.03f) << clip->file;
  }
}
}  // namespace
