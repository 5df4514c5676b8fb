/*
 * Declares an obstacle part that explodes, along with the model that describes its blast. The part
 * hands damage, effective radius and friendly fire to its detector in Initialize, and reads the
 * reach, sound and effect from the model when it explodes.
 */
#pragma once
#include "game/combat/contacts/IExplosive.h"
#include "game/core/GameSide.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"

class ExplosiveContactsDetector;
class PointEffector;

class TankModeExplosiveObstaclePartModel : public TankModeObstaclePartModel {
 public:
  GameSide explodeSide = GameSide::AI;
  bool hasFriendlyFire = true, onlyFriendlyFire = false;
  float splashMaxDamage = 16;
  float splashMaxDamageRadius = 10;       // how far the blast reaches
  float splashEffectiveDamageRadius = 5;  // how far it has its full strength
  PlaySoundSettings explodeSfx{.soundName = SoundName("BigBomb_Explosion")};
  Ref<EffectData> explodeEffect;
  FIELDS(TankModeExplosiveObstaclePartModel, TankModeObstaclePartModel, explodeSide, hasFriendlyFire, onlyFriendlyFire,
         splashMaxDamage, splashMaxDamageRadius, splashEffectiveDamageRadius, explodeSfx, explodeEffect)
};

// A block that blows up when it breaks, and may take its neighbours along.
class TankModeExplosiveObstaclePart : public TankModeObstaclePart, public IExplosive {
  FIELDS(TankModeExplosiveObstaclePart, TankModeObstaclePart)

 public:
  void Initialize(WeaponPartMaterial material) override;
  void Explode();
  void PartDestroyed(Vector2 hitPos, Vector2 force) override;
  // Reads the model directly, so it may be called only after Initialize has set it.
  GameSide ExplosiveSide() const override { return explosiveModel->explodeSide; }

 protected:
  // A derived part can put its own effect here; Explode makes no use of the returned object.
  virtual Ref<SceneObject> EnableExplodeEffect();
  void DisableObject() override;

  // The part's Model, cast once to the explosive kind.
  Ref<TankModeExplosiveObstaclePartModel> explosiveModel;

 private:
  void ReleaseEffector();

  Ref<ExplosiveContactsDetector> contactsDetector;
  // Null when the part has none below it.
  Ref<PointEffector> effector;
  // Initialize does not clear this, so a part that has exploded does not explode again.
  bool isExploded = false;
};
