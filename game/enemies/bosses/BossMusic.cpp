/*
 * Starts and stops the boss track on the shared music stack, except in the single scene.
 */
#include "game/enemies/bosses/BossMusic.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/time/Tween.h"

namespace BossMusic {

void Start() {
  if (!IsActiveScene(SceneIndex::SingleScene)) SoundsManager::BackgroundMusicStack.PlayBossEncounterMusic(1);
}

void Stop() {
  if (!IsActiveScene(SceneIndex::SingleScene)) SoundsManager::BackgroundMusicStack.StopBossEncounterMusic();
}

// The real clock keeps a halted game from holding this up.
void StopSoon() { CallAfter(0.2f, Clock::Real, &Stop); }

}  // namespace BossMusic
