#pragma once
#include <span>

#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::UniversalWeapon::Covers {

// What all modules know of a cover, a part that a hinge's motor swings from one limit to the other. A broken one is
// never in the way.

constexpr float motorTorque = 20000;
constexpr JointMotor holdingMotor{0, 50000};  // while it is frozen

inline std::vector<JointMotor> Motors(const std::vector<float>& speeds) {
  std::vector<JointMotor> motors;
  for (float speed : speeds) motors.push_back({speed, motorTorque});
  return motors;
}

inline bool AreAllDestroyed(const std::vector<Ref<WeaponPart>>& covers) {
  return std::ranges::all_of(covers, [](const auto& cover) { return cover->IsDestroyed(); });
}

inline bool AreAllFrozen(const std::vector<Ref<WeaponPart>>& covers) {
  return std::ranges::all_of(covers, [](const auto& cover) { return cover->IsFrozen(); });
}

inline bool IsFree(const WeaponPart& cover) { return !cover.IsFrozen(); }

inline bool IsAtRest(const WeaponPart& cover, const HingeJoint& joint) {
  return cover.IsDestroyed() || joint.AtLimit() != LimitState::Free;
}

inline bool AreAllAtRest(const std::vector<Ref<WeaponPart>>& covers, const std::vector<Ref<HingeJoint>>& joints) {
  return std::ranges::equal(covers, joints,
                            [](const auto& cover, const auto& joint) { return IsAtRest(*cover, *joint); });
}

inline bool AreAllAt(const std::vector<Ref<WeaponPart>>& covers, const std::vector<Ref<HingeJoint>>& joints,
                     const std::vector<LimitState>& states) {
  for (size_t i = 0; i < covers.size(); i++)
    if (!covers[i]->IsDestroyed() && joints[i]->AtLimit() != states.at(i)) return false;
  return true;
}

// A shot that lies in the way of moving covers would hold their gun up for ever: after three seconds it goes on, and
// they stay ajar. Frost may hold them for longer.
template <class Test>
class UntilSwung : public Wait {
 public:
  static_assert(std::is_trivially_copyable_v<Test>);
  UntilSwung(std::span<const Ref<WeaponPart>> covers, Test areThere) : covers(covers), areThere(areThere) {}
  bool Begin() override { return areThere(); }
  bool IsOver() override {
    if (std::ranges::all_of(covers, [](const auto& cover) { return IsFree(*cover); })) patience -= Time::frame;
    return patience <= 0 || areThere();
  }

 private:
  std::span<const Ref<WeaponPart>> covers;
  Test areThere;
  float patience = 3;
};

inline void PlayOpeningSound(const std::string& name) {
  if (name.size() >= 2) SoundsManager::PlaySound(name);
}

}  // namespace Logic::Weapon::UniversalWeapon::Covers
