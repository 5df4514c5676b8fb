/*
 * Hands the presses of a sound-testing panel on to the sounds manager, which does the playing.
 * Next and previous also put the text it returns into the label.
 */
#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"

// Plays the files of a folder of sounds, one by one.
class SoundTestPlayer : public Component {
 public:
  SoundName testSoundFolder;
  Ref<Text> soundName;
  FIELDS(SoundTestPlayer, Component, testSoundFolder, soundName)

  void StartSound();
  void StopSound();
  void NextSound();
  void PrevSound();
  OPERATIONS(Component, StartSound, StopSound, NextSound, PrevSound)

  void OnCreated() override;
  void OnDestroyed() override;
};

void SoundTestPlayer::StartSound() { SoundsManager::Instance().PlayTestSound(); }
void SoundTestPlayer::StopSound() { SoundsManager::Instance().StopTestSound(); }
void SoundTestPlayer::NextSound() { soundName->text = SoundsManager::Instance().NextTestSound(testSoundFolder); }
void SoundTestPlayer::PrevSound() { soundName->text = SoundsManager::Instance().PrevTestSound(testSoundFolder); }

// Stands until the first step through the folder writes over it.
void SoundTestPlayer::OnCreated() { soundName->text = "Press 'Next' or 'Prev'!"; }

void SoundTestPlayer::OnDestroyed() {
  // Checks the pointer first, since the manager may be gone before this panel when everything is
  // torn down.
  if (SoundsManager::instance) SoundsManager::instance->PlayerClosed();
}
