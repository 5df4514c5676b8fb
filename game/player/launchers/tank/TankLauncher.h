#pragma once
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/player/weapon/IHasRecoil.h"
#include "game/modes/tank/player/weapon/ILauncherPartProvider.h"
#include "game/modes/tank/player/weapon/PlayerTankWeapon.h"
#include "game/modes/tank/player/weapon/TouchZoneRestrictor.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

// What a launcher of the tower needs to ride on a tank: the view moves, half of the screen is for driving, and the shot
// that is loaded leaves by itself before a boss.
template <class TowerLauncher>
class TankLauncher : public TowerLauncher, public IHasRecoil, public ILauncherPartProvider {
 public:
  // Drags are measured in a field of this size that lies over the screen, so that the camera's way adds nothing to
  // them. Its width becomes that of the view.
  float fieldSizeX = 40, fieldSizeY = 20;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override {
    TowerLauncher::InitializeWeapon(projectileControl, controller);
    fieldSizeX = this->cam->ViewportToWorld({1, 1}).x - this->cam->ViewportToWorld({0, 0}).x;
    tank = dynamic_cast<PlayerTankWeapon*>(this->tankWeapon.Get());
  }

  // Below the tank's root, which never tilts, the launcher's own angle is the one in the world.
  void SpawnWeapon() override {
    TowerLauncher::SpawnWeapon();
    CallAfter(0.5f, Clock::Real, this, [this] {
      if (tank) Launcher()->transform.SetParent(tank->transform);
    });
  }

  std::vector<Ref<WeaponPart>> LauncherParts() const override { return Launcher()->template GetAll<WeaponPart>(); }

  void OnEnabled() override {
    TowerLauncher::OnEnabled();
    EventManager::AddListener(GameEventType::ON_PLAYER_TRIGGER_BEFORE_BOSS, this, &TankLauncher::OnBossAhead);
  }
  void OnDisabled() override {
    TowerLauncher::OnDisabled();
    EventManager::RemoveListener(GameEventType::ON_PLAYER_TRIGGER_BEFORE_BOSS, this, &TankLauncher::OnBossAhead);
  }

 protected:
  virtual void ShootByItself() = 0;

  Vector2 GetScreenTouchPosition(Vector2 screenPos) override {
    Vector2 share = this->cam->WorldToViewport(this->cam->ScreenToWorld(screenPos));
    return {share.x * fieldSizeX, share.y * fieldSizeY};
  }

  // An aim begins on its half of the screen only, and may then go anywhere.
  bool MayBeginAim(Vector2 screenPos) const override { return touchZoneRestrictor->IsValid(screenPos); }

  Ref<PlayerTankWeapon> tank;
  std::shared_ptr<ITouchZoneRestrictor> touchZoneRestrictor = std::make_shared<TouchZoneRestrictor>();

 private:
  void OnBossAhead(const Hashtable&) { ShootByItself(); }
};

}  // namespace Logic::Weapon
