#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon {

// Smokes at whatever the player's weapon, or the tank below it, is about to be lost with, and lets stars whirl over the
// gunner who is about to fall: nobody loses them without a sign.
class Distress : public Component {
 public:
  std::vector<Ref<ParticleSystem>> battered;  // once that part has lost two fifths of its health
  std::vector<Ref<ParticleSystem>> failing;   // and these once a hit or two may end it
  Ref<ParticleSystem> dazed;
  FIELDS(Distress, Component, battered, failing, dazed)

  void OnFrame() override {
    Ref<WeaponGeneric> weapon = GetAbove<WeaponGeneric>();
    bool isLost = weapon->IsDestroyed();
    float left = isLost ? 1 : GoToWeakestPart(*weapon);
    for (const auto& smoke : battered) smoke->emitting = left < 0.6f;
    for (const auto& smoke : failing) smoke->emitting = left < 0.3f;
    dazed->emitting = !isLost && GoToWeakestMan(*weapon) < 0.4f;
  }

 private:
  // Both say what is left of its health.
  float GoToWeakestPart(const WeaponGeneric& weapon) {
    float least = 1;
    for (const Ref<WeaponPart>& part : weapon.weaponParts) {
      if (!part || !(part->isCriticalPart || part->PartIsLauncher) || part->GetHealth() <= 0) continue;
      float left = part->GetHealth() / part->GetMaxHealthWithMultiplier();
      if (left >= least) continue;
      least = left;
      transform.SetPosition(part->transform.Position());
    }
    return least;
  }

  float GoToWeakestMan(WeaponGeneric& weapon) {
    constexpr Vector3 overHead{0, 2.6f};
    float least = 1;
    for (const auto& man : dynamic_cast<ICharacterInWeapon&>(weapon).GetAllCharacters()) {
      if (!man || man->GetHealth() <= 0) continue;
      float left = man->GetHealth() / man->stickmanMaxHP;
      if (left >= least) continue;
      least = left;
      dazed->transform.SetPosition(man->Head()->transform.Position() + overHead);
    }
    return least;
  }
};

}  // namespace Logic::Weapon
