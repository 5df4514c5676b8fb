/*
 * This runs a robber's errand on foot as a chain of stages. The cart's class calls Prepare once
 * and BeginAnew for each life, then reports his motion to WatchRobber, which compares his position
 * with the next stop and starts the routine due there. isAttackedDoor, isCharacterPutBags and
 * amountMoneyStolen record how far he has come, and a destroyed cart sends him off the right edge
 * instead. The routines wait out frost between their steps, and hand back to the deriving class
 * through Act, CartReached and BagsLoaded.
 */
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
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerGates.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Weapon {

void Robbery::Prepare(GroundWeaponGeneric& cart) {
  unit = cart;
  // Taken before he has walked or been mirrored, so that BeginAnew can put him back.
  initCharacterPosition = Robber().transform.LocalPosition();
  initCharacterScale = Robber().transform.LocalScale();
  if (explosive) explosive->InitExplosive(nullptr, ::GameSide::AI);
  // Inactive objects are included, or feelers switched off at this moment would never report here.
  for (const auto& feeler : cart.GetAllBelow<ChildToParentCollision>(Inactive::Include))
    feeler->AddBaseController(this);
}

void Robbery::BeginAnew() {
  for (const Ref<WeaponPart>& bag : bagsWithGold) {
    if (!bag) continue;
    bag->GetRigidbody()->SetKind(BodyKind::Kinematic);
    bag->object.SetActive(false);
  }
  EmptyHands();
  characterAxe->SetActive(false);
  Robber().transform.SetLocalPosition(initCharacterPosition);
  // This also undoes the mirroring from his way back.
  Robber().transform.SetLocalScale(initCharacterScale);
  Robber().object.SetActive(true);
  Robber().isCanFreezing = true;  // his last life may have ended in the door
  Robber().bubblesSettings.isMustHaveBubble = false;
  isAttackedDoor = isCharacterPutBags = unit->isSuicide = unit->WeaponController()->IsSelfDestructs = false;
  // -1 means that he hasn't been inside yet, while 0 means that he was and got nothing.
  amountMoneyStolen = -1;
  if (explosive) explosive->ResetExplosion();
}

Character::RobberCharacter& Robbery::Robber() const {
  // The first character has to be a RobberCharacter; the cast to a reference throws for another
  // type.
  return dynamic_cast<Character::RobberCharacter&>(*unit->weaponCharacters.front());
}

bool Robbery::IsRobberFree() const { return !Robber().IsFrozen(); }

bool Robbery::IsCartFrozen() const {
  // One frozen part is enough, and an empty list counts as not frozen. IsCartDestroyed works
  // alike.
  return std::ranges::any_of(cartCriticalParts, [](const auto& part) { return part->IsFrozen(); });
}

bool Robbery::IsCartDestroyed() const {
  return std::ranges::any_of(cartCriticalParts, [](const auto& part) { return part->IsDestroyed(); });
}

void Robbery::Animate(const std::string& motion, bool hasWalked) {
  Animator& animator = *Robber().AnimatorController();
  if (hasWalked) animator.Rebind();
  animator.Trigger(motion);
  animator.walks = true;
}

Routine Robbery::GetAxeAnimation() {
  co_await Until([this] { return IsRobberFree(); });
  Robber().transform.SetAngle(0);  // his cart may stand askew, and he walks where his feet point
  Act("GetAxe");
  co_await Seconds(0.6f);
  // Frost may have come during the pause: frozen from 0.5 to 2.5 seconds, he sets off at 2.5 and
  // not at 0.6.
  co_await Until([this] { return IsRobberFree(); });
  Robber().bubblesSettings.isMustHaveBubble = true;  // that of his cart won't reach him
  Act("Moving");
}

void Robbery::WatchRobber(const std::string& motion) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float x = Robber().transform.Position().x;
  if (!isAttackedDoor) {
    // With the left edge at -20 he starts on the door at x = -9. The flag then stays set, so
    // AttackDoor is started once in a life.
    isAttackedDoor = motion == "Moving" && x <= view.HorizontalExtendLeft() + offsetForCharacterAttackFromLeftSide;
    if (isAttackedDoor) errand = unit->StartRoutine(AttackDoor());
  } else if (IsCartDestroyed()) {
    // Without a cart he has to leave on foot, and gets away one unit past the right edge. He must
    // have been inside first, though a theft of 0 will do.
    if (amountMoneyStolen >= 0 && x >= view.HorizontalExtendRight() + 1) MissionCompleted();
  } else if (isCharacterPutBags) {
    // The motion is checked too, because the flag is already set while he is still putting down
    // the bags.
    if (motion != "Moving" || x < stopPoint_Drag->Position().x) return;
    Robber().bubblesSettings.isMustHaveBubble = false;
    CartReached();
  } else if (motion == "MovingFromTower" && x >= stopPoint_ThrowGold->Position().x) {
    // Set before the routine starts, or the next call would start it again.
    isCharacterPutBags = true;
    errand = unit->StartRoutine(CharacterPutBagsInCart());
  }
}

Routine Robbery::AttackDoor() {
  co_await Until([this] { return IsRobberFree(); });
  Ref<Towers::Tower> tower = InfoGameplayController::instance->playerWeaponController->GetTower();
  // With no tower, or with its gates already broken, he walks straight in.
  if (tower && !tower->IsGatesDestroyed()) {
    Act("AttackDoor");
    co_await BreakGates();
    co_await Until([this] { return IsRobberFree(); });
  }
  HideCharacterInsideTower();
  // The fade runs within this wait: of the default 3.5 seconds, he fades for 1.5 and stays hidden
  // for 2.
  co_await Seconds(characterGoToAlpha + characterWaitInsideTowerTime);
  co_await Until([this] { return IsRobberFree(); });
  ShowCharacterAroundTowerDoor();
}

// It ends early when he dies.
Routine Robbery::BreakGates() {
  // This is a list of its own, so parts can be struck from it without touching the tower's.
  auto standing = InfoGameplayController::instance->playerWeaponController->GetTower()->towerGates->gateParts;
  std::erase_if(standing, [](const auto& part) { return part->IsDestroyed; });
  while (true) {
    co_await Seconds(characterDoorAttackTime / 4);
    // The check follows the wait, so he needs one quarter more than there are parts: at 0.5
    // seconds each, three parts fall at 0.5, 1 and 1.5, and he is done at 2.
    if (standing.empty()) co_return;
    co_await Until([this] { return IsRobberFree(); });
    if (Robber().IsKilled()) co_return;
    auto struck = standing.begin() + Random::Shared().Range(0, static_cast<int>(standing.size()));
    (*struck)->PartDestroyed();
    standing.erase(struck);
  }
}

Tween Robbery::Fade(float from, float to, bool withAxe) {
  Ref<Character::RobberCharacter> robber = Robber();
  auto show = [robber, withAxe](float alpha) {
    for (const Ref<SpriteRenderer>& look : robber->allSprites)
      if (look) look->color.a = alpha;
    // The axe fades only on his way in; he comes out without it.
    if (withAxe && robber->axeRenderer) robber->axeRenderer->color.a = alpha;
  };
  return TweenValue(from, to, characterGoToAlpha, show).Owner(robber);
}

void Robbery::HideCharacterInsideTower() {
  Robber().isCanFreezing = false;
  characterAxe->SetActive(false);
  Act("Moving");
  // If he is frozen when the fade ends, he is killed instead of hidden.
  fadeCharacterTween =
      Fade(1, 0, true).OnEnd([this] { IsRobberFree() ? Robber().object.SetActive(false) : Robber().CharacteKilled(); });
}

void Robbery::ShowCharacterAroundTowerDoor() {
  Character::RobberCharacter& robber = Robber();
  robber.isCanFreezing = true;
  // Two fades at once would both write his alpha.
  fadeCharacterTween.Kill();
  fadeCharacterTween = Fade(0, 1, false);
  robber.transform.SetLocalScale(robber.transform.LocalScale() * Vector3{-1, 1, 1});
  robber.object.SetActive(true);
  // If he was killed inside, he is shown just long enough to die and steals nothing, so
  // amountMoneyStolen stays at -1.
  if (robber.IsKilled()) {
    robber.CharacteKilled();
    robber.object.SetActive(false);
  } else {
    SteelPlayerMoney();
  }
  EmptyHands();
  // With 200 stolen he leaves by "MovingFromTower", bags in hand, to load them. With 0 or -1 there
  // is nothing to load, so the flag is set at once and he heads for the cart empty-handed.
  isCharacterPutBags = amountMoneyStolen < 1;
  Act(isCharacterPutBags ? "Moving" : "MovingFromTower");
  for (const Ref<SceneObject>& bag : bagsInCharacter) bag->SetActive(!isCharacterPutBags);
}

void Robbery::EmptyHands() {
  for (const Ref<SceneObject>& bag : bagsInCharacter) {
    bag->SetActive(false);
    if (Ref<Body> body = bag->Get<Body>()) body->SetKind(BodyKind::Kinematic);
  }
}

// As much as the player has. A lost fight costs no more.
void Robbery::SteelPlayerMoney() {
  Global::DataManager& purse = *Global::DataManager::instance;
  // Of 350 he takes the default 200, of 120 he takes 120, and a negative balance gives 0.
  amountMoneyStolen =
      purse.CheckForEnoughMoney(amountGoldIsStealing) ? amountGoldIsStealing : std::max(purse.GetPlayerMoney(), 0);
  if (unit->IsGameEnded()) amountMoneyStolen = 0;
  if (amountMoneyStolen == 0) return;
  purse.CheckoutMoney(amountMoneyStolen);
  Announce(-amountMoneyStolen);
  SoundsManager::PlaySound("EnemyMarauder_Steal");
}

void Robbery::GiveBackGold() {
  if (amountMoneyStolen <= 0 || unit->isSuicide) return;
  // The amount is cleared as it is read, so a second call returns nothing.
  int amount = std::exchange(amountMoneyStolen, -1);
  Global::DataManager::instance->AddMoney(amount, true);
  Announce(amount);
}

// Of a unit that has been taken away, nothing is seen.
void Robbery::Announce(int change) {
  Additional::Modules::DodIrAreZezuzuvirIrarar::CurrencyEarned(Model::CurrencyType::Gold, change, false);
  // Only the popups depend on the unit being active; the records, the refresh and GoldChangedHands
  // follow in either case.
  if (unit->IsActive()) {
    EventManager::moneyPopup(change);
    // A negative number brings its own sign, so only a gain needs one added: "+200", but "-200".
    EffectManager::PlayPopUpTextEffect(unit->CurrentPosition() + Vector2{0, 7}, 0.05f,
                                       (change > 0 ? "+" : "") + std::to_string(change), 3, change < 0);
  }
  EventManager::TriggerEvent(GameEventType::ON_GOLD_FORCE_REFRESH);
  GoldChangedHands(change);
}

Routine Robbery::CharacterPutBagsInCart() {
  co_await Until([this] { return IsRobberFree(); });
  Act("PutBags");
  // The animator needs a moment to enter "PutBags". Asked at once, IsPlaying could still be false,
  // and the wait for its end would be over before it began.
  co_await Seconds(0.1f);
  co_await Until([this] { return IsRobberFree(); });
  co_await NextFrame();
  co_await Until([this] { return Robber().AnimatorController()->speed > 0; });
  co_await While([this] { return Robber().AnimatorController()->IsPlaying("PutBags"); });
  co_await Until([this] { return IsRobberFree(); });
  // The cart may have been lost while he was loading. Then the unit ends here, and the bags never
  // reach the cart.
  if (IsCartDestroyed()) {
    unit->WeaponDestroyed();
    co_return;
  }
  OnCharacterPutBagsInCart();
  BagsLoaded();
}

void Robbery::OnCharacterPutBagsInCart() {
  for (const Ref<SceneObject>& bag : bagsInCharacter) bag->SetActive(false);
  for (const Ref<WeaponPart>& bag : bagsWithGold)
    if (bag) bag->object.SetActive(true);
}

void Robbery::MissionCompleted() {
  // The flags come before the destruction, so that a GiveBackGold called from then on sees that he
  // got away and refunds nothing.
  unit->WeaponController()->IsSelfDestructs = unit->isSuicide = true;
  unit->WeaponDestroyed();
}

}  // namespace Logic::Weapon
