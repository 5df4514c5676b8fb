#pragma once
#include "game/abilities/boosters/IAlive.h"
#include "game/core/caching/CachedValues.h"
#include "game/core/sound/SoundName.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

ENUM_AHEAD(GroundDefenceType)
class Animator;
class CachedBounds;
class Collider;
class ParticleSystem;
class WeaponDebris;
class WeaponPart;
namespace Logic::Part {
class GroundDefencePart;
}

namespace Logic::Defence {

// A fence or a trap before the player's tower. Its parts feel what touches it; this holds its health and its state.
// The first time that it breaks, it costs the player one of his stock.
class GroundDefenceBase : public Component, public IAlive {
 public:
  static inline float RevivingDuration = 1.5f;

  SoundName hitCollidedPartSound;
  GroundDefenceType type{};        // a barricade
  GroundDefenceType& kind = type;  // its name in content, where "type" is the class
  std::vector<Ref<Part::GroundDefencePart>> defenceParts;
  Ref<WeaponDebris> destroyedDefence;
  Ref<ParticleSystem> contactParticle;  // may be missing
  Ref<SceneObject> extremeRightPoint;
  std::vector<Ref<Collider>> colliders;
  float maxDefenceHP = 100;
  float catapultPartTickDamage = 0.5f;  // in each physics step of a contact
  FIELDS(GroundDefenceBase, Component, hitCollidedPartSound, kind, defenceParts, destroyedDefence, contactParticle,
         extremeRightPoint, colliders, maxDefenceHP, catapultPartTickDamage)

  Event<> RevivingStarts, RevivingEnds;
  bool isDestoyed = false;

  // Its life
  virtual void SpawnDefence(int index);
  void OnGameContinue() { Restore(); }
  virtual void Restore();  // its health stays as it is
  bool IsKilled() const override { return isDestoyed; }
  void Heal(float percentage) override;
  virtual void DefenceHitted(float hitForce);
  virtual void StopWorking();
  virtual void DefenceFrozen() { catapultPartTickDamage = 0; }
  virtual void DefenceUnfrozen();
  virtual void DefenceDestroyed();

  // Told by its parts
  virtual void CausedDamage(float /*damage*/) {}
  virtual void OnPartExitCollision(Ref<WeaponPart> part);
  void PlayContactParticle(Vector2 point);

  // For an enemy that carries it off
  void DisableSimulatePhysicsPart();
  void SetSortingLayersForPart();
  void DeactivateDestroyedPart();

  int SlotIndex() const { return slotIndex; }
  float DefenceHP() const { return defenceHP; }
  bool IsCanWork() const { return isCanWork; }
  bool ItWasKilled() const { return wasKilled; }
  bool IsReviving() const { return isReviving; }
  void SetIsReviving(bool reviving);
  Ref<::Animator> Animator() const { return animator; }
  float SlowmoInverceScaler() const;
  float GetSlowmoInverceScaler() const { return SlowmoInverceScaler(); }
  Rect CachedBounds() const;

  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  virtual void OnSlowmoStart() {}
  virtual void OnSlowmoEnd() {}
  virtual void OnCacheValues() {}
  template <class T, class Restorer>
  void CacheValue(T value, Restorer restorer) {
    if (cache) cache->CacheValue(value, restorer);
  }

  float defenceHP = 0;
  float savedCatapultPartTickDamage = 0;
  int slotIndex = 0;
  bool isCanWork = true;
  Ref<::Animator> animator;

 private:
  void SlideIn();

  bool isReviving = false, wasKilled = false;
  Tween revivingAnimation;
  std::optional<CachedValues> cache;
};

// Notes an object's local pose, body, layer and tag: all that an enemy may change when it carries a defence off.
void RememberPlacement(CachedValues& cache, SceneObject& object);

}  // namespace Logic::Defence
