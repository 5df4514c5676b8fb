#include "game/enemies/units/ground/Robbery.h"

#include "game/characters/operators/lever/RobberCharacter.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerGates.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon::Robbery {

namespace {

Ref<Towers::Tower> PlayersTower() { return InfoGameplayController::instance->playerWeaponController->GetTower(); }

void Announce(int change, Vector2 place) {
  Additional::Modules::DodIrAreZezuzuvirIrarar::CurrencyEarned(Model::CurrencyType::Gold, change, false);
  EventManager::moneyPopup(change);
  EffectManager::PlayPopUpTextEffect(place + Vector2{0, 7}, 0.05f, (change > 0 ? "+" : "") + std::to_string(change), 3,
                                     change < 0);
  EventManager::TriggerEvent(GameEventType::ON_GOLD_FORCE_REFRESH);
}

}  // namespace

bool AreGatesOpen() { return !PlayersTower() || PlayersTower()->IsGatesDestroyed(); }

Routine BreakGates(Ref<Character::RobberCharacter> robber, float secondsEach) {
  auto standing = PlayersTower()->towerGates->gateParts;
  std::erase_if(standing, [](const auto& part) { return part->IsDestroyed; });
  while (true) {
    co_await Seconds(secondsEach);
    if (standing.empty()) co_return;
    co_await Until([robber] { return !robber->IsFrozen(); });
    if (robber->IsKilled()) co_return;
    auto struck = standing.begin() + Random::Shared().Range(0, static_cast<int>(standing.size()));
    (*struck)->PartDestroyed();
    standing.erase(struck);
  }
}

Tween Fade(Ref<Character::RobberCharacter> robber, float from, float to, float seconds, bool withAxe) {
  auto show = [robber, withAxe](float alpha) {
    for (const Ref<SpriteRenderer>& look : robber->allSprites)
      if (look) look->color.a = alpha;
    if (withAxe && robber->axeRenderer) robber->axeRenderer->color.a = alpha;
  };
  return TweenValue(from, to, seconds, show).Owner(robber);
}

Tween ComeOut(Ref<Character::RobberCharacter> robber, float seconds) {
  robber->isCanFreezing = true;
  Tween fade = Fade(robber, 0, 1, seconds, false);
  robber->transform.SetLocalScale(robber->transform.LocalScale() * Vector3{-1, 1, 1});
  robber->object.SetActive(true);
  return fade;
}

void EmptyHands(const std::vector<Ref<SceneObject>>& bags) {
  for (const Ref<SceneObject>& bag : bags) {
    bag->SetActive(false);
    if (Ref<Body> body = bag->Get<Body>()) body->SetKind(BodyKind::Kinematic);
  }
}

Routine PutBags(Ref<Character::RobberCharacter> robber) {
  co_await Seconds(0.1f);
  co_await While([robber] { return robber->IsFrozen(); });
  co_await NextFrame();
  co_await Until([robber] { return robber->AnimatorController()->speed > 0; });
  co_await While([robber] { return robber->AnimatorController()->IsPlaying("PutBags"); });
  co_await While([robber] { return robber->IsFrozen(); });
}

void Animate(Character::RobberCharacter& robber, const std::string& name, bool hasWalked) {
  Animator& animator = *robber.AnimatorController();
  if (hasWalked) animator.Rebind();
  animator.Trigger(name);
  animator.walks = true;
}

int Steal(int wanted, Vector2 place) {
  Global::DataManager& purse = *Global::DataManager::instance;
  int amount = purse.CheckForEnoughMoney(wanted) ? wanted : std::max(purse.GetPlayerMoney(), 0);
  if (amount <= 0) return amount;
  purse.CheckoutMoney(amount);
  Announce(-amount, place);
  SoundsManager::PlaySound("EnemyMarauder_Steal");
  return amount;
}

void PayBack(int amount, Vector2 place) {
  Global::DataManager::instance->AddMoney(amount, true);
  Announce(amount, place);
}

}  // namespace Logic::Weapon::Robbery
