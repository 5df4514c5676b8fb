#pragma once
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Towers {
class Tower;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

// The round window through which the ice on a frozen thing is seen. It follows its unit, and goes when the frost ends.
class MaskController : public Component, public IPoolable {
  FIELDS(MaskController, Component)

 public:
  // Without a duration above 0 it stays as long as frost does on the unit's side; without a unit, until it is disabled.
  void SetMask(Ref<Logic::Weapon::WeaponGeneric> weponBase, bool isBoss, float size, float frozenDuration);
  void SetMask(Ref<Logic::Towers::Tower> tower, float size);
  void SetMask(float size) { SetMask(nullptr, size); }

  void Init();
  void DestroyDelayed(float delay);  // the first request counts
  void DestroyImmediate();
  void Restore();

  void DisposeOnReturnedToPool() override;
  void OnFrame() override;
  void OnLateFrame() override;
  void OnDisabled() override;

 private:
  void Show(float size);

  Ref<Logic::Weapon::WeaponGeneric> weaponBase;
  Ref<Logic::Towers::Tower> towerBase;
  Vector2 offset;  // from the part that it follows
  bool isMaskCanDestroy = true;
  bool isBossWeapon = false;
  RoutineHandle destroyDelayer;
  bool isIinited = false;
  Ref<Transform> initialParent;
  int initialSiblingindex = 0;
};
