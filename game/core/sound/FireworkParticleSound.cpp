#include "game/core/sound/FireworkParticleSound.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

void FireworkParticleSound::OnStart() {
  parentParticleSystem = Get<ParticleSystem>();
  if (!parentParticleSystem) Dev::Logger::LogError("Missing ParticleSystem!", object);
}

void FireworkParticleSound::OnFrame() {
  if (!parentParticleSystem) return;
  size_t count = parentParticleSystem->Particles().size();
  if (count < currentNumberOfParticles) SoundsManager::PlaySound(explosiveSound);
  if (count > currentNumberOfParticles) SoundsManager::PlaySound(shootSound);
  currentNumberOfParticles = count;
}
