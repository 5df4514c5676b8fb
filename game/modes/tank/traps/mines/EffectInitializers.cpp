/*
 * Turns a barrel's effect into an acid cloud, a blast or a volley of oil. Each initializer casts
 * the settings to its own kind, and does nothing if they are of another kind or if the effect
 * lacks the component it drives. Otherwise it copies the settings onto the effect's components.
 * Acid and blast share the helpers for radius and push. Some steps are delayed and run after
 * Initialize has returned.
 */
#include "game/combat/contacts/ContactReactionArea.h"
#include "game/combat/contacts/kinds/ExplosiveContactsDetector.h"
#include "game/combat/damage/ExplosiveDamagesData.h"
#include "game/combat/reactions/IHasDamageEffect.h"
#include "game/combat/reactions/IHasDurationEffect.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/modes/tank/traps/mines/EffectSettings.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CircleCollider.h"

// Makes a barrel's effect a cloud that eats at whatever is in it.
class AcidCloudInitializer : public Component, public IEffectInitializer {
  FIELDS(AcidCloudInitializer, Component)

 public:
  void Initialize(Component& sender, SceneObject& effect, const IEffectSettings& settings) override;
};

// Makes it a blast, of which this is the source.
class ExplosionInitializer : public Component, public IEffectInitializer, public IExplosive, public IDamageSourceTag {
  FIELDS(ExplosionInitializer, Component)

 public:
  void Initialize(Component& sender, SceneObject& effect, const IEffectSettings& settings) override;
  GameSide ExplosiveSide() const override { return side; }
  Logic::Additional::CustomTagging::CustomTag& Tags() override { return tags; }

 private:
  // Replaced by the settings' side in Initialize, before the detector is given this object as its
  // source.
  GameSide side = GameSide::AI;
  Logic::Additional::CustomTagging::CustomTag tags{{"GroundTrap", "Explosive"}};
};

// Makes it a volley of oil.
class OilSplashInitializer : public Component, public IEffectInitializer {
  FIELDS(OilSplashInitializer, Component)

 public:
  void Initialize(Component& sender, SceneObject& effect, const IEffectSettings& settings) override;
};

namespace {

void SetHazardRadius(SceneObject& effect, float radius) {
  if (auto circle = effect.Get<CircleCollider>()) circle->SetRadius(radius * effect.transform.WorldScale().x);
}

Ref<PointEffector> StartHazardPush(SceneObject& effect, LayerMask layers, float force) {
  Ref<PointEffector> push = effect.Get<PointEffector>();
  // An effect without an effector simply has no push, and the caller gets null.
  if (!push) return nullptr;
  push->layers = layers;
  push->force = force;
  push->forceVariation = 0;
  // Switched on at each use, because a blast switches it off after 0.1 s and a pooled effect can
  // come back in that state.
  push->SetEnabled(true);
  return push;
}

// It stops in time for its last puffs to fade with it.
void ShapeAcidCloud(SceneObject& effect, const AcidSettings& acid) {
  auto fumes = effect.GetAllBelow<ParticleSystem>();
  if (fumes.empty()) return;
  float longestLife = 0;
  for (const Ref<ParticleSystem>& system : fumes) {
    system->shapeSize.x = acid.cloudRadius;
    // Both ends of the range are compared, so the result holds even if from is the larger.
    longestLife = std::max({longestLife, system->life.from, system->life.to});
  }
  // With a duration of 5 and a longest life of 2, the first system is stopped after 3 s. A life
  // longer than the duration gives a delay of 0, not a negative one. The wait runs on the scene's
  // holder and not on the effect, so the system may be gone by then and is tested.
  InvokeDelayed(CoroutineHolder::OneScene(), std::max(acid.Duration() - longestLife, 0.0f), [first = fumes.front()] {
    if (first) first->Stop();
  });
}

}  // namespace

void AcidCloudInitializer::Initialize(Component&, SceneObject& effect, const IEffectSettings& settings) {
  auto* acid = dynamic_cast<const AcidSettings*>(&settings);
  Ref<ContactReactionArea> area = effect.Get<ContactReactionArea>();
  if (!acid || !area) return;
  area->owner = acid->Owner();
  area->SetRepeatRate(acid->contactsDetectionRate);
  SetHazardRadius(effect, acid->cloudRadius);
  StartHazardPush(effect, acid->detectLayers, 0);
  ShapeAcidCloud(effect, *acid);
  for (const Ref<EffectContactsReaction>& reaction : area->Effects()) {
    // The two casts are independent: a reaction may take the damage, the duration, both or
    // neither.
    if (auto* hurting = dynamic_cast<IHasDamageEffect*>(reaction.Get()))
      hurting->SetDamagePerSecond(acid->dotDamagePerSecond);
    if (auto* lasting = dynamic_cast<IHasDurationEffect*>(reaction.Get())) lasting->SetDuration(acid->dotDuration);
  }
}

void ExplosionInitializer::Initialize(Component&, SceneObject& effect, const IEffectSettings& settings) {
  auto* blast = dynamic_cast<const ExplosionSettings*>(&settings);
  Ref<ExplosiveContactsDetector> detector = effect.Get<ExplosiveContactsDetector>();
  if (!blast || !detector) return;
  side = blast->explodeSide;
  detector->Initialize(this);
  detector->damagesData->SetSplashMaxDamage(blast->splashMaxDamage);
  detector->damagesData->SetSplashEffectiveRadiusRuntime(blast->splashEffectiveDamageRadius);
  detector->damagesData->SetFriendlyFire(blast->hasFriendlyFire);
  SetHazardRadius(effect, blast->splashRadius);
  // The push is a short shove: it is switched off again after 0.1 s.
  if (Ref<PointEffector> push = StartHazardPush(effect, blast->detectLayers, blast->force))
    InvokeDelayed(detector, 0.1f, [push] { push->SetEnabled(false); });
  InvokeSkipOneFrame(detector, [detector, radius = blast->splashRadius] {
    // The search reaches splashRadius, 10 by default, over the layers of a default filter;
    // detectLayers bears on the push alone.
    detector->DetectObjectsInRadius(detector->transform.Position(), radius, PhysicsFilter().layers);
  });
}

void OilSplashInitializer::Initialize(Component&, SceneObject& effect, const IEffectSettings& settings) {
  auto* oil = dynamic_cast<const OilSettings*>(&settings);
  if (Ref<TankModeLiquidTrap> liquid = effect.Get<TankModeLiquidTrap>(); oil && liquid) liquid->Init(*oil);
}
