#pragma once
#include "runtime/object/SceneObject.h"

// Shows an effect at a place: EffectManager::PlayEffect(EffectManager::EffectsType::WoodHit, place, 2). Each kind is
// the template of that name in Prefabs/Effects.
class EffectManager {
 public:
  INNER_ENUM(EffectsType, WoodDestroy = 0, WoodHit = 1, CharacterHit = 2, Explosion = 3, CannonShoot = 5,
             StoneDestroy = 8, SteelCoreTrail = 9, BulletCollision = 11, BrokenPart = 13, Aim = 40, FlyMoney = 50,
             FlyJewels = 126, DirtSplashes = 51, HorizontalDestroyedDust = 85, BunchOfCoins = 113, None = 9999)

  // It goes back to its pool after so many seconds.
  static void PlayEffect(EffectsType type, Vector2 position, float delay);
  // Turns the view to and fro for half a second: so many degrees, jolts a second, and degrees of randomness.
  static void PlayCameraShakeEffect(float strength, int vibrato, float randomness);
  static Ref<SceneObject> GetEffect(EffectsType type);  // its template; a kind without one is reported
};
