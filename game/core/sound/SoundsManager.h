#pragma once
#include "game/core/sound/AudioOutput.h"
#include "game/core/sound/BackgroundMusicStack.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundData.h"
#include "game/core/sound/SoundName.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class AssetBundleSoundData;
class AudioSource;
class Hashtable;
class SoundSource;

// Keeps a sound from being repeated too soon. Its owner hands it in at each play.
struct SpamTresholdCoroutineHolder {
  RoutineHandle Tresholder;
};

// Plays the game's sounds by name, and its music:
//   SoundsManager::PlaySound("WoodHit", {.volume = 0.5f, .maxAmountOnScene = 2});
// A name is a folder of content/Sounds; of several files in it one is played by chance. Each sound is a pooled object
// below the manager. Before the first scene has brought the manager, the static operations do nothing.
class SoundsManager : public Component {
 public:
  using SoundChanel = ::SoundChanel;

  static constexpr const char* MusicName_Background = "Background";
  static constexpr const char* MusicName_Background_Alt = "Background_Alt";
  static constexpr const char* MusicName_Background_BossEncouter = "BossEncouter";

  static inline Ref<SoundsManager> instance;
  static SoundsManager& Instance() { return *instance; }
  static inline ::BackgroundMusicStack BackgroundMusicStack;

  bool limitSounds = true;
  int soundCountLimit = 24;           // of all that play at once, loops not counted
  std::vector<SoundName> loadSounds;  // decoded ahead, so that even their first play is on time
  Ref<SceneObject> SoundSourceLink;
  FIELDS(SoundsManager, Component, generalOutput, fxOutput, musicOutput, tankOutput, limitSounds, soundCountLimit,
         loadSounds, SoundSourceLink)

  // What the last request has started; empty when a limit or a missing file refused it.
  Ref<SoundSource> LastSource;

  // In the next frame, so the click that pauses the game is still heard.
  static void PlaySound(const std::string& name, SoundOptions options = {});
  // All of these at once. With an object's id the sound is never doubled for that object; the target names a variant.
  static void PlaySound(const std::string& name, SoundRepeat loop, SoundOptions options = {});
  static void PlayLoop(const std::string& name, int objectID, SoundOptions options = {});
  static void PlaySound(const std::string& name, int objectID, SoundRepeat loop, SoundOptions options = {});
  static void PlaySound(const std::string& name, const std::string& target, int objectID, SoundRepeat loop,
                        SoundOptions options = {});

  // Without an id these mean the first sound of that name that was started without one.
  static void StopSound(const std::string& soundName);
  static void StopSound(const std::string& name, int objectID, float fadeDuration = 0);
  static void StopAllSoundsByName(const std::string& name);
  static void PauseSound(const std::string& soundName);
  static void UnPauseSound(const std::string& soundName);
  static bool IsSoundExist(const std::string& name, int objectID);
  static float GetSoundDuration(const std::string& soundName);  // 0 when it is not playing
  // Ends all sounds and goes back to the music of the menu.
  static void ReleaseAllSounds();

  // The same for a sound that content has chosen.
  static void PlaySound(const PlaySoundSettings& settings) { PlaySound(settings.soundName, settings.Draw()); }
  static void PlayLoop(const PlaySoundSettings& settings, int instanceId) {
    PlayLoop(settings.soundName, instanceId, settings.Draw());
  }
  // At most once in so many seconds; what comes sooner is dropped.
  static void PlaySound(const PlaySoundSettings& settings, SpamTresholdCoroutineHolder& tresholder,
                        float spamTimeTreshold = 0.5f);
  static void StopSound(const PlaySoundSettings& settings) { StopSound(settings.soundName); }
  static void StopSound(const PlaySoundSettings& settings, int instanceId, float fadeDuration = 0) {
    StopSound(settings.soundName, instanceId, fadeDuration);
  }

  // Told by a source whose object is deactivated.
  static void SoundDestroyed(const std::string& soundName, bool inLimit);
  static void DisableSoundSource(Ref<SceneObject> source);

  AudioOutput& OutputGeneral() { return generalOutput; }
  AudioOutput& OutputFx() { return fxOutput; }
  AudioOutput& OutputMusic() { return musicOutput; }
  AudioOutput& OutputTank() { return tankOutput; }

  // What is asked for while they are muted is not heard afterwards either.
  void MuteSound(bool value);
  bool IsSoundsEnabled() const { return !muteSound; }
  // Sets all that play to one volume; with isVolumeUp, back to what they had before.
  void SoundVolume(float volume, bool isVolumeUp = false);
  void SaveVolumeSounds();

  // Ends the music that was played directly, and empties the stack.
  void StopMusic();
  // Muted, no further music begins.
  void MuteMusic(bool value);
  bool IsMusicEnabled() const { return !muteMusic; }
  // A music beside the stack. It always loops.
  void PlayMusic(const std::string& name);
  void StopMusic(const std::string& name);
  void MusicVolume(float volume);
  void MusicVolumeFade(float volume, float duration);

  void LoadAllSoundData();
  // Over the next frames; from then on the bundle's sounds are taken in place of the packaged ones.
  void NewBundleDataLoaded(Ref<AssetBundleSoundData> data, AssetBundleType type);
  // The file is decoded beside the game, and heard when that is done.
  static Ref<Sound> LoadAsync(const std::string& name);
  static int GetSoundsFilesAmount(const std::string& soundName);

  // For testers, who listen to a folder's files one by one. These three give the name of the one that plays.
  std::string NextTestSound(const std::string& soundName = "");
  std::string PrevTestSound(const std::string& soundName = "");
  std::string SetSoundTest(const std::string& soundFolderName);
  void PlayTestSound();
  void StopTestSound();
  void PlayerClosed();

  void OnCreated() override;
  void OnLateFrame() override;
  void OnDestroyed() override;

 private:
  static constexpr const char* parentNameSounds = "Sounds: ";
  static constexpr const char* parentNameMusic = "Music: ";

  struct Request {
    std::string name, target;
    int objectID;
    bool loop;
    SoundOptions options;
  };

  // SoundsManager.cpp
  static void Play(const Request& request);
  Ref<Sound> ChooseClip(const Request& request) const;
  bool CountIn(const Request& request);
  void StartSound(const Request& request, Ref<Sound> clip);
  void FadeOut(Ref<AudioSource> source, float duration);
  static Ref<AudioSource> FindSound(const std::string& nameAndId);
  std::vector<Ref<AudioSource>> SourcesBesideMusic() const;
  void OnGamePaused(const Hashtable&);
  void OnGameUnpaused(const Hashtable&);

  // SoundsManagerMusic.cpp
  using MusicWish = std::optional<::BackgroundMusicStack::Item>;
  void OnTopMusicChanged(const MusicWish& oldItem, const MusicWish& newItem);
  bool MayStartMusic(const std::string& name) const;
  Ref<AudioSource> StackSourceFor(const std::string& name);
  Ref<AudioSource> StartMusicSource(const std::string& name, Ref<Transform> parent, float volume);
  void ReleaseStackMusic();

  // SoundsManagerTables.cpp
  Routine ImportBundleSounds(Ref<AssetBundleSoundData> data, AssetBundleType type);

  AudioOutput generalOutput, fxOutput, musicOutput, tankOutput;
  std::vector<SoundData> loadedSoundData;
  std::vector<SoundDataBundleGroup> bundleSounds;

  bool muteSound = false;
  int currentSoundCount = 0;
  std::map<std::string, int> AmountSoundsOnScene;
  std::map<std::string, float> volumeSounds;
  std::vector<Tween> faders;

  bool muteMusic = false;
  std::map<std::string, Ref<AudioSource>> sources;  // of the stack, by name; each goes on where it was left
  Tween musicFader;
  Ref<AudioSource> lastMusic, currentMusic;  // played directly
  float musicVolume = 0.75f;
  Tween musicVolumeFader;

  Ref<AudioSource> soundTestObject;
  int testSoundIndex = -1;  // while the test is closed
};
