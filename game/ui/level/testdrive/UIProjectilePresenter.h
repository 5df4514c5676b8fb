#pragma once
#include "runtime/object/Component.h"

enum class ProjectileType : int;
class Image;
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::UI::WeaponTestDrive {

// The projectile that is being tried, and how far it has recharged.
class UIProjectilePresenter : public Component {
 public:
  Ref<Image> image, cooldowner;
  FIELDS(UIProjectilePresenter, Component, image, cooldowner)

  void Init();

  void OnDestroyed() override { Unsubscribe(); }

 private:
  void Unsubscribe();
  void Show(ProjectileType type);
  void OnShot(Ref<Projectile::BaseProjectile> projectile);
  Routine Recharge(float seconds);

  RoutineHandle recharger;
};

}  // namespace Logic::UI::WeaponTestDrive
