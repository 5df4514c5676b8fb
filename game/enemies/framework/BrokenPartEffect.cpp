/*
 * Decides whether a wrecked unit throws a piece at the screen, and shows it. TryFlyBrokenPart
 * counts the broken parts, draws one part at random, checks that it can be shown, and only then
 * plays the effect, grants the bonus and starts the pause. That pause is a static of
 * WeaponGeneric, so all units share it.
 */
#include "game/enemies/framework/BrokenPartEffect.h"

#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {
namespace {

// By chance; no launcher, unless there is hardly anything else.
Ref<WeaponPart> DrawPart(const std::vector<Ref<WeaponPart>>& parts) {
  Ref<WeaponPart> part;
  // Draws again while the result is null or a launcher, 11 times at most. The last draw stands
  // whatever it is, so the caller has to check for null.
  for (int draws = 0; draws < 11 && (!part || part->PartIsLauncher); draws++)
    part = parts[static_cast<size_t>(Random::Shared().Range(0, static_cast<int>(parts.size())))];
  return part;
}

bool HasPieceToThrow(const WeaponPart& part) {
  // The order matters: the debris and its first particle are tested before ShowFlyingPiece reads
  // that particle's sprite.
  return part.destroyedPart && !part.destroyedPart->particleList.empty() && part.destroyedPart->particleList.front() &&
         part.IsPartDestroyEffectCanPlay && part.partMaterial != WeaponPartMaterial::Metal &&
         InfoGameplayController::instance->CheckPosEntryInBounds(part.transform.Position());
}

void ShowFlyingPiece(const WeaponPart& part) {
  Ref<SceneObject> effect = ObjectPools::WithInit(EffectManager::GetEffect(EffectManager::EffectsType::BrokenPart))
                                .WithPosition(part.transform.Position())
                                .WithAutoReturn(3, false)
                                .GetOrCreate();
  effect->Get<Animator>()->Play("BrokenPart_Fly_" + std::to_string(Random::Shared().Range(1, 4)));
  Ref<Transform> piece = effect->transform.Child(0);
  piece->Get<SpriteRenderer>()->sprite = part.destroyedPart->particleList.front()->Get<SpriteRenderer>()->sprite;
  // The effect comes from a pool, so the frozen look and the trail are set both ways rather than
  // left as the last use had them.
  piece->Get<FrozenLook>()->SetEnabled(part.IsFrozen());
  Ref<ParticleSystem> trail = piece->Get<ParticleSystem>();
  part.IsFrozen() ? trail->Stop() : trail->Play();
  SoundsManager::PlaySound("BrokenPartFlyToCamera");
}

}  // namespace

void TryFlyBrokenPart(const WeaponGeneric& wreck) {
  auto broken = std::ranges::count_if(wreck.weaponParts, [](const auto& part) { return part && part->IsDestroyed(); });
  // More than half must be broken: 3 of 5, or 3 of 4. An empty list stops here too, so DrawPart
  // has something to draw from.
  if (wreck.isUnderBlackHoleEffect || broken <= std::ssize(wreck.weaponParts) / 2) return;

  Ref<WeaponPart> part = DrawPart(wreck.weaponParts);
  if (!part || !HasPieceToThrow(*part) || Time::game < WeaponGeneric::NextTimeToBrokenPartFly) return;

  ShowFlyingPiece(*part);
  Global::StatisticController::Instance().amountBonusPercentageAccuracy += 5;
  // A piece shown at 100 blocks the next until 160. Attempts that returned above leave the time
  // untouched.
  WeaponGeneric::NextTimeToBrokenPartFly = Time::game + 60;
}

}  // namespace Logic::Weapon
