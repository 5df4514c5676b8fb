/*
 * Lets an obstacle part blow up once, either when told to or when it is broken. Initialize passes
 * the blast values of the model to the contacts detector and keeps the point effector switched
 * off. Explode then frees the effector, plays sound and effect, has the detector search the
 * radius, and breaks the part if it is not broken yet.
 */
#include "game/modes/tank/obstacles/TankModeExplosiveObstaclePart.h"

#include "game/combat/contacts/kinds/ExplosiveContactsDetector.h"
#include "game/combat/damage/ExplosiveDamagesData.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/Physics.h"
#include "runtime/time/Tween.h"

void TankModeExplosiveObstaclePart::Initialize(WeaponPartMaterial material) {
  TankModeObstaclePart::Initialize(material);
  // The cast gives null for a model of another class, and the code below uses the result
  // unchecked, so this part needs the explosive model.
  explosiveModel = dynamic_cast<TankModeExplosiveObstaclePartModel*>(Model.Get());
  contactsDetector = Get<ExplosiveContactsDetector>();
  effector = GetBelow<PointEffector>(Inactive::Include);
  if (effector) effector->object.SetActive(false);
  // Without a detector the part still explodes with sound, effect and push, but looks for nothing
  // to damage.
  if (!contactsDetector) return Dev::Logger::LogError("Explosion obstacle part not found contacts detector");
  contactsDetector->Initialize(this);
  ExplosiveDamagesData& blast = *contactsDetector->damagesData;
  blast.SetSplashMaxDamage(explosiveModel->splashMaxDamage);
  blast.SetSplashEffectiveRadiusRuntime(explosiveModel->splashEffectiveDamageRadius);
  blast.SetFriendlyFire(explosiveModel->hasFriendlyFire);
  blast.OnlyFriendlyFire = explosiveModel->onlyFriendlyFire;
}

void TankModeExplosiveObstaclePart::Explode() {
  // PartDestroyed calls Explode and Explode calls PartDestroyed. The flag is set before anything
  // else, so the inner call returns here and the two do not go round forever.
  if (std::exchange(isExploded, true)) return;
  ReleaseEffector();
  SoundsManager::PlaySound(explosiveModel->explodeSfx);
  EnableExplodeEffect();
  if (contactsDetector)
    contactsDetector->DetectObjectsInRadius(transform.Position(), explosiveModel->splashMaxDamageRadius,
                                            PhysicsFilter().layers);
  if (!isDestroyed) PartDestroyed({}, {});
}

void TankModeExplosiveObstaclePart::ReleaseEffector() {
  if (!effector) return;
  // Taken off the part, the effector keeps pushing when the part is switched off. Its object is
  // destroyed after half a second.
  effector->transform.SetParent(nullptr);
  effector->SetEnabled(true);
  effector->object.SetActive(true);
  Destroy(effector->object, 0.5f);
}

Ref<SceneObject> TankModeExplosiveObstaclePart::EnableExplodeEffect() {
  if (!explosiveModel->explodeEffect) return nullptr;
  // The effect stands at the block's place but does not take over its rotation, and goes back by
  // itself after 4 seconds.
  return explosiveModel->explodeEffect->BuilderAutoReturned(4)
      .WithPosition(transform.Position())
      .WithRotation({})
      .GetOrCreate();
}

void TankModeExplosiveObstaclePart::PartDestroyed(Vector2 hitPos, Vector2 force) {
  Explode();
  TankModeObstaclePart::PartDestroyed(hitPos, force);
}

// Its blast is dealt out over some frames, for which it must stay active.
void TankModeExplosiveObstaclePart::DisableObject() {
  // The block vanishes from sight at once, although its object stays active for another 0.2
  // seconds.
  if (SpriteRenderer()) SpriteRenderer()->SetEnabled(false);
  CallAfter(0.2f, Clock::Game, this, [this] { object.SetActive(false); });
}
