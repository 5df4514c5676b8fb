#pragma once
#include "game/combat/part/WeaponPart.h"
#include "runtime/time/Tween.h"

// The part that nearly every unit is built of. It fights for its unit's side. Projectiles hurt it through their own
// detectors.
class SimpleWeaponPart : public WeaponPart {
 public:
  bool updateColliderBySprite = false;  // its polygon follows the outline of each upgrade's sprite
  FIELDS(SimpleWeaponPart, WeaponPart, updateColliderBySprite)

  Event<Ref<Sprite>> UpdateColliderRequested;
  bool ColliderUpdated = false;

  GameSide GetWeaponSide() const override;
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& debris, float hitForce) override;
  void PreviewUpgrade(int upgrade) override;
  void RevertPreviewUpgrade() override;
  void ResetPart(bool resetPosition) override;
  void PartDestroyed(bool allInactive) override;

  // Each gives it the look of an upgrade, and multiplies its health by that upgrade's factor.
  void SetPartSprite();
  void SetWeaponSprite();
  void SetPlayerSprite();
  void SetPlayerSprite(int catapultIndex, int catapultUpgrade);
  void SetBonusPlayerSprite();

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
  void OnDestroyed() override;

 private:
  void WearPlayerSprite(float healthFactor, const std::function<Ref<Sprite>()>& sprite);
  void FitColliderToSprite();
  bool IsInBubble() const;
  void Crash(bool isAlwaysHeard);
  void RecordLoss() const;

  Tween reactTween;
};
