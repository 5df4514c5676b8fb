/*
 * Acts as host to a fan module: it answers the module's questions through IUniversalWeaponBase and
 * tells it where to blow. InitializeWeaponControl must run first, as it finds the module and
 * scales its force. The Blow routine then picks an enemy, orders one gust, waits for it to end and
 * starts over until StopWeaponShooting.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/data/records/weapon/TowerSpecialWeaponData.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"
#include "game/enemies/modules/air/UniversalWeaponFan.h"
#include "game/player/tower/specials/TowerSpecialControlBase.h"
#include "game/player/tower/specials/TowerSpecialWeapon.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "runtime/animation/Animator.h"

namespace Logic::Towers {

// The special weapon that turns its fan module to an enemy, and blows his shots back.
class TowerSpecialFan : public TowerSpecialControlBase, public Logic::Weapon::UniversalWeapon::IUniversalWeaponBase {
  FIELDS(TowerSpecialFan, TowerSpecialControlBase)

 public:
  void InitializeWeaponControl(TowerSpecialWeapon& weapon) override;
  void StartWeaponShooting() override;
  void StopWeaponShooting() override;

  Ref<Logic::Weapon::WeaponGeneric> GetWeaponGeneric() override { return nullptr; }
  // The world scale is used so that a parent flipped along x counts as well.
  bool IsMirrored() const override { return transform.WorldScale().x < 0; }
  // The module is not told of the game's end; OnGameEnded closes the slot instead.
  bool IsGameEnded() const override { return false; }
  bool IsBaseWeaponDestroyed() const override { return !object.IsActive(); }

 protected:
  void OnGameEnded(bool) override { CloseSlot(); }

 private:
  static Ref<Transform> FindTarget();
  Routine Blow();

  Ref<Logic::Weapon::UniversalWeapon::UniversalWeaponFan> fanWeapon;
  std::optional<std::pair<int, int>> ownForce;  // before any upgrade, for a standing weapon may be set up anew
};

void TowerSpecialFan::InitializeWeaponControl(TowerSpecialWeapon& weapon) {
  TowerSpecialControlBase::InitializeWeaponControl(weapon);
  fanWeapon = Get<Logic::Weapon::UniversalWeapon::UniversalWeaponFan>();
  fanWeapon->InitiazileWeapon(nullptr, this);
  fanWeapon->Reset();
  // The cast throws if the weapon's data is of another kind, and at() throws if the upgrade has no
  // entry in the table.
  float strength =
      dynamic_cast<TowerSpecialFanData&>(*weapon.WeaponData).windForceMultiplierPerLevel.at(weapon.WeaponUpgrade);
  // Later setups scale these stored values, not the already scaled ones: 10 and 20 with a strength
  // of 1.5 give 15 and 30 each time.
  if (!ownForce) ownForce = {fanWeapon->minFanForce, fanWeapon->maxFanForce};
  fanWeapon->minFanForce = RoundToInt(strength * static_cast<float>(ownForce->first));
  fanWeapon->maxFanForce = RoundToInt(strength * static_cast<float>(ownForce->second));
  // The upgrade is read when the callback runs, so a change within that delay is still picked up.
  CallAfter(0.1f, Clock::Game, this,
            [this] { fanWeapon->launcher->GetBelow<Animator>()->Set("fan_upgrade", mainWeapon->WeaponUpgrade); });
}

void TowerSpecialFan::StartWeaponShooting() {
  TowerSpecialControlBase::StartWeaponShooting();
  // Blow does not look at isRecharged, as the module's own blowing state sets its pace.
  StartRoutine(Blow());
}

void TowerSpecialFan::StopWeaponShooting() {
  fanWeapon->StopWeaponShooting();
  // This ends Blow, which would otherwise take the stopped gust for a finished one and order the
  // next. It also ends a pending recharge, which could set isRecharged after the base has cleared
  // it.
  StopRoutines();
  RotateTo(fanWeapon->launcher->transform, 0.0f, 1);
  TowerSpecialControlBase::StopWeaponShooting();
  fanWeapon->StopWindLoopSound();
}

Routine TowerSpecialFan::Blow() {
  while (true) {
    Ref<Transform> target = FindTarget();
    if (!target) {
      // Besides spacing out the searches, the wait gives up control: without it the loop would
      // never leave this frame while there is no target.
      co_await Seconds(1);
      continue;
    }
    std::array<float, 2> bounds = fanWeapon->GetBounds();
    // A bearing beyond the module's reach is cut to the nearest bound: 50 within -30 to 30 becomes
    // 30.
    fanWeapon->BlowAt(std::clamp(Gunnery::Bearing(fanWeapon->launcher->transform.Position(), target->Position()),
                                 bounds[0], bounds[1]));
    // The gust may not begin at once. Waiting only for its end could then pass immediately and
    // order another.
    co_await Until([this] { return fanWeapon->IsBlowing(); });
    co_await While([this] { return fanWeapon->IsBlowing(); });
  }
}

Ref<Transform> TowerSpecialFan::FindTarget() {
  Ref<Logic::Weapon::WeaponGeneric> enemy = Gunnery::AnyEnemy();
  if (!enemy) return nullptr;
  if (!enemy->weaponParts.empty()) return enemy->weaponParts.front()->transform;
  Ref<Character::CharacterBase> member = Gunnery::AnyOf(Gunnery::CrewOf(*enemy));
  // A killed member gives no target, so Blow searches again a second later.
  if (!member || member->IsKilled()) return nullptr;
  return member->transform;
}

}  // namespace Logic::Towers
