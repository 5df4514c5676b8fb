/*
 * Sends rewards to their target as particles on a curve. LayOutFlight takes an effect from the
 * pool, resets it, places its path and measures the length; the caller then adjusts the counts,
 * and RewardFlight::Start sets time, speed and size and plays it. FlyMoney is given a speed, while
 * FlyMoneyByDuration derives one from the length so that all particles arrive in time.
 */
#include "game/combat/effects/EffectData.h"
#include "game/combat/effects/EffectsProvider.h"
#include "game/core/extensions/CameraExtensions.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "game/core/util/helper/ParticlePath.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace {
struct RewardFlight {
  SceneObject& effect;
  ParticleSystem& system;
  float length;

  Ref<SceneObject> Start(float duration, float speed, float size, float secondsAtTarget) const {
    // The life is the travel time plus the wait at the target: length 12 at speed 4 with 0.5 gives
    // 3.5 seconds. Zero speed is kept out of the division.
    float life = std::fabs(speed == 0 ? 0 : length / speed) + secondsAtTarget;
    system.life = {life, life};
    system.duration = duration;
    system.speed = {speed, speed};
    system.startSize = {size, size};
    // Playing comes last, so that the first particles are already born with the values above.
    effect.SetActive(true);
    system.Play();
    return effect;
  }
};

// The object may come from its pool with what its last flight has set, so that is taken from the template again.
RewardFlight LayOutFlight(EffectManager::EffectsType kind, Ref<EffectData> data, Vector2 start, Vector2 middle,
                          Vector2 target, float duration) {
  // Effect data, when given, takes precedence over the kind.
  Ref<SceneObject> prefab = data ? data->Prefab() : EffectManager::GetEffect(kind);
  SceneObject& effect = *ObjectPools::WithInit(prefab)
                             .WithPosition(start)
                             .WithRotation({})
                             .WithAutoReturn(duration + 1, true)
                             .GetOrCreate();
  ParticleSystem& system = *effect.Get<ParticleSystem>();
  // These three are what FlyMoney or FlyMoneyByDuration may override for a single flight; Start
  // writes its own fields every time.
  Helper::CopyComponent(*prefab->Get<ParticleSystem>(), system, {"most", "rate", "bursts"});

  ParticlePath& path = *effect.Get<ParticlePath>();
  if (path.points.size() >= 3) {
    path.points[0]->SetPosition(start);
    // An earlier flight may have moved the middle, so it goes back to the template's place before
    // a given one replaces it.
    path.points[1]->SetLocalPosition(prefab->Get<ParticlePath>()->points[1]->LocalPosition());
    // A middle at the origin counts as not given, and the template's bend stays.
    if (middle.SquaredLength() >= 1e-10f) path.points[1]->SetPosition(middle);
    path.points[2]->SetPosition(target);
  }
  // The length is only right after this, since the points have just moved.
  path.Recompute();
  return {effect, system, path.TotalLength()};
}
}  // namespace

Ref<SceneObject> Helper::FlyMoney(const FlyingReward& how) {
  RewardFlight flight =
      LayOutFlight(how.effect, how.effectData, how.startPos, how.middlePos, how.targetPos, how.duration);
  float unit = how.useScreenSpaceSize ? ExScreenToWorldDistance(*Camera::Main(), how.canvasScaler) : 1;
  // A count below 1 keeps the template's limit.
  if (how.maxCount >= 1) flight.system.most = how.maxCount;
  return flight.Start(how.duration, how.speedFly * unit, how.size * unit, how.lifetimeMultiplier);
}

Ref<SceneObject> Helper::FlyMoney(Ref<Sprite> icon, FlyingReward how) {
  // The argument is a copy, so the caller's data stays as it was.
  how.effectData = EffectsProvider::GenericFlyItemEffects();
  Ref<SceneObject> effect = FlyMoney(how);
  effect->Get<ParticleSystem>()->sprites = {icon};
  return effect;
}

Ref<SceneObject> Helper::FlyMoneyByDuration(const CountedFlyingReward& how) {
  RewardFlight flight =
      LayOutFlight(how.effect, how.effectData, how.startPos, how.middlePosition, how.targetPos, how.duration);
  int count = std::max(how.count, 1);
  float duration = std::max(how.duration, 0.01f);
  float spawning = duration * std::clamp(how.spawnFraction, 0.0f, 0.9f);  // some time must be left to fly in
  flight.system.most = count;
  flight.system.rate = 0;
  flight.system.bursts = {{0, 1, count, spawning / static_cast<float>(count)}};
  float size = ExScreenToWorldDistance(*Camera::Main(), how.screenSize) * how.canvasScaleFactor;
  // With duration 2 and fraction 0.5, ten particles start 0.1 seconds apart within 1 second and
  // have 1 second to fly, so a path of 8 needs speed 8.
  return flight.Start(duration, flight.length / (duration - spawning), size, 0);
}
