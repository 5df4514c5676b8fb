#include "game/devtools/trials/SoundTestPlayer.h"

#include "game/core/sound/SoundsManager.h"
#include "runtime/canvas/graphics/Text.h"

void SoundTestPlayer::StartSound() { SoundsManager::Instance().PlayTestSound(); }
void SoundTestPlayer::StopSound() { SoundsManager::Instance().StopTestSound(); }
void SoundTestPlayer::NextSound() { soundName->text = SoundsManager::Instance().NextTestSound(testSoundFolder); }
void SoundTestPlayer::PrevSound() { soundName->text = SoundsManager::Instance().PrevTestSound(testSoundFolder); }

void SoundTestPlayer::OnCreated() { soundName->text = "Press 'Next' or 'Prev'!"; }

void SoundTestPlayer::OnDestroyed() {
  if (SoundsManager::instance) SoundsManager::instance->PlayerClosed();
}
