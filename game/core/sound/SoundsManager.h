#pragma once
#include "game/core/sound/BackgroundMusicStack.h"
#include "game/core/util/Singleton.h"

// Plays the game's sounds by name: SoundsManager::PlaySound("WoodHit", 1, 2). A name is a folder of content/Sounds; of
// several files in it one is played by chance. Before the first scene has brought the manager, nothing sounds.
class SoundsManager : public Singleton<SoundsManager> {
 public:
  // What a pause does: it silences Default and Fx, but a Default sound that begins within it is heard. Ui is always
  // heard.
  enum class SoundChanel { Default, Fx, Ui };

  static inline ::BackgroundMusicStack BackgroundMusicStack;

  int soundCountLimit = 24;  // of all that play at once, loops not counted
  FIELDS(SoundsManager, Singleton, soundCountLimit)

  // At most so many of one name at once; 0: no limit.
  static void PlaySound(const std::string& name, float volume = 1, int maxAmountOnScene = 0, float pitch = 1,
                        SoundChanel chanell = SoundChanel::Default);
  // Goes on until it is stopped, and is never doubled for one object.
  static void PlayLoop(const std::string& name, int objectId, float volume = 1,
                       SoundChanel chanell = SoundChanel::Default);
  // The loop of that object; without one, a sound of that name that is no loop.
  static void StopSound(const std::string& name, int objectId = 0);
  // Ends all sounds and goes back to the music of the menu.
  static void ReleaseAllSounds();

  // What begins while they are muted is not heard afterwards either.
  void MuteSound(bool value);
  bool IsSoundsEnabled() const { return !muteSound; }

  void OnStart() override;
  void OnFrame() override { BackgroundMusicStack.Advance(object); }

 protected:
  void Initialize() override;

 private:
  struct PlayingSound {
    Ref<AudioSource> source;
    std::string name;
    int objectId;  // 0 when it is no loop
    SoundChanel chanell;
    bool IsOver() const { return source->IsOver(); }
  };

  Routine PlayInNextFrame(std::string name, float volume, int maxAmountOnScene, float pitch, SoundChanel chanell);
  void Start(const std::string& name, int objectId, float volume, float pitch, SoundChanel chanell);
  PlayingSound* Find(const std::string& name, int objectId);
  PlayingSound& TakeFree();
  void OnPauseChanged(bool isPaused);

  std::map<std::string, std::vector<Ref<Sound>>> variants;
  std::vector<PlayingSound> sounds;  // those that are over are used again
  bool muteSound = false;
};
