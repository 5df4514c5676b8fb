/*
 * Puts one chosen affliction on the AI's units that still stand, so that a scene can show it. The
 * scene sets next; the following OnFrame takes it, moves this object beside each unit in turn,
 * plays what belongs to the whole unit and then afflicts its parts one by one.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/core/GameSide.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/canvas/Canvas.h"

// Does to every enemy on the range what a written scene names: set Affliction next Fire
class Affliction : public Component {
 public:
  INNER_ENUM(Kind, None, Fire, Acid, Electricity, BlackHole, Ghost, Praise)
  Kind next = Kind::None;
  FIELDS(Affliction, Component, next)

  void OnFrame() override {
    // Taking the kind puts None back, so one setting works for a single frame and not again in
    // each.
    Kind kind = std::exchange(next, Kind::None);
    for (const auto& unit : FindAll<Logic::Weapon::WeaponGeneric>()) {
      if (unit->GameSide() != GameSide::AI || unit->IsDestroyed()) continue;
      // Must come before Show and Afflict: both work from this transform, the popups for their
      // place and the black hole as its centre.
      transform.SetPosition(unit->weaponParts.front()->transform.Position() + Vector3{-6, 5});
      Show(kind, unit->object);
      for (const Ref<WeaponPart>& part : unit->weaponParts) Afflict(kind, *part);
    }
  }

 private:
  void Show(Kind kind, SceneObject& unit) const {
    Vector2 place = transform.Position();
    if (kind == Kind::BlackHole) EffectManager::PlayEffect(EffectManager::EffectsType::BlackHoleExplosion, place, 4);
    if (kind == Kind::Ghost) EffectManager::SetGhostEffect(unit, 1);
    if (kind != Kind::Praise) return;
    EffectManager::PlayPopUpTextEffect(place, 0.05f, "+25", 3);
    EffectManager::PlayPopUpTextEffect(place + Vector2{10, 3}, 0.05f, "-40", 3, true);
    EffectManager::PlayEffect(EffectManager::EffectsType::Explosion, place + Vector2{-10, 0}, 3);
    // The popup hangs on the canvas that is drawn first.
    Canvas& display = *Canvas::InDrawingOrder().front();
    EffectManager::MultiKillPopup(display.transform.Position(), "Double kill", display.transform);
  }

  void Afflict(Kind kind, WeaponPart& part) const {
    if (kind == Kind::Fire) part.SetOnFire(1, 2);
    if (kind == Kind::Acid) part.SetUnderAcid(1, 2);
    if (kind == Kind::Electricity) part.Implementation().TryStart(0.9f);
    if (kind == Kind::BlackHole) part.SetBlackHoleEffect(1, 2, transform);
  }
};
