#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon {

// Smokes at whatever the player's weapon, or the tank below it, is about to be lost with: nobody loses it without a
// sign.
class Distress : public Component {
 public:
  std::vector<Ref<ParticleSystem>> battered;  // once that part has lost two fifths of its health
  std::vector<Ref<ParticleSystem>> failing;   // and these once a hit or two may end it
  FIELDS(Distress, Component, battered, failing)

  void OnFrame() override {
    float left = Locate();
    for (const auto& smoke : battered) smoke->emitting = left < 0.6f;
    for (const auto& smoke : failing) smoke->emitting = left < 0.3f;
  }

 private:
  // Goes to the weakest part, and says what is left of it.
  float Locate() {
    float least = 1;
    Ref<WeaponGeneric> weapon = GetAbove<WeaponGeneric>();
    if (weapon->IsDestroyed()) return least;
    for (const Ref<WeaponPart>& part : weapon->weaponParts) {
      if (!part || !(part->isCriticalPart || part->PartIsLauncher) || part->GetHealth() <= 0) continue;
      float left = part->GetHealth() / part->GetMaxHealthWithMultiplier();
      if (left >= least) continue;
      least = left;
      transform.SetPosition(part->transform.Position());
    }
    return least;
  }
};

}  // namespace Logic::Weapon
