/*
 * Flies a boss between random points of the camera view by a chain of tweens: each finished flight
 * calls FlyToPosition, which starts the next one unless a guard refuses. Once the chain has
 * stopped, a thaw or StartFlying can take it up again. OnFrame polls the rotors and the entrance,
 * since both show only as state to be looked at. A critical loss starts Fall, whose timer leads to
 * BlowUp two seconds later, while WeaponDestroyed does the closing work such as counting the kill.
 * SpawnWeapon must undo all that a former life changed, a pending BlowUp included.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/SelfFlownBoss.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

// Hovers from place to place on rotors that its crew cranks. Beaten, it falls first and blows up afterwards.
class HelicopterBoss : public SelfFlownBoss {
 public:
  // Margins kept free between the edges of the view and the targets of a flight. The wide left one
  // keeps the boss towards the right of the view.
  float offsetRightBound = 16, offsetLeftBound = 50, offsetTopBound = 10, offsetBottomBound = 10;  // inside the view
  Ref<HingeJoint> gun;  // its first child is its fire
  Ref<Animator> backRotorAnimator;
  Ref<SceneObject> explosive;  // where the wreck blows up
  Ref<WeaponDebris> debrises;
  // CheckHelmDisable relies on this order and on that of helms: it needs three characters and four
  // helms, and at() throws if an entry it asks for is lacking.
  std::vector<Ref<Character::CharacterBase>> characters;  // those who turn the main, the middle and the back rotor
  std::vector<Ref<SceneObject>> helms;                    // the two main rotors, the middle one, the back one
  FIELDS(HelicopterBoss, SelfFlownBoss, offsetRightBound, offsetLeftBound, offsetTopBound, offsetBottomBound, gun,
         backRotorAnimator, explosive, debrises, characters, helms)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  // Both arguments are ignored, as the targets are drawn at random from the view.
  void StartFlying(Vector3, float) override { FlyToPosition(); }
  void PartDestroyed(bool isCritical) override;
  void LauncherDestroyed(SceneObject&) override {}
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnMovingPartFrozen() override;

  void OnFrame() override;
  void OnDisabled() override;

 private:
  void FlyToPosition();
  Tween FlyRotation(Vector2 nextPosition);
  Vector2 GetPositionInsideCamera() const;
  bool MayFly() const;
  void CheckHelmDisable();
  void SendIdle(int member, bool& isDisabled);
  void CheckIsOut();
  void Fall();
  void BlowUp();
  void StopFlyingSound();

  // Half the size of the view, measured once in InitializeWeapon.
  float verticalExtend = 0, horizontalExtend = 0;
  Ref<SceneObject> gunFireEffect;
  Vector3 initialPosition, explosivePosition;
  bool isOut = false;     // its entrance is over
  bool isComing = false;  // on its first flight
  // Each is set once the matching crew member has been sent idle, so that this happens once a
  // life.
  bool isHelmDisable = false, isHelmCircleMiddleDisable = false, isHelmCircleBackDisable = false;
  Tween movingWeaponTween, fall;
};

// The move and the lean share moveSeconds and so end together; fallSeconds is both the time of the
// sinking and the delay before the blast.
static constexpr float moveSeconds = 2, fallSeconds = 2;

void HelicopterBoss::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                      ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& character : characters) character->InitCharacter(*this);
  if (debrises) debrises->InitPart(-15, WeaponPartMaterial::Wood, nullptr);
  // This pose and the one of the explosive are what SpawnWeapon goes back to, so they must be read
  // before anything moves.
  initialPosition = transform.LocalPosition();
  explosivePosition = explosive->transform.LocalPosition();
  Rect view = Camera::Main()->View();
  verticalExtend = (view.Max().y - view.Min().y) / 2;
  horizontalExtend = (view.Max().x - view.Min().x) / 2;
  // A gun without children leaves gunFireEffect null, which its users check for.
  if (auto below = gun->transform.Children(); !below.empty()) gunFireEffect = below.front()->object;
}

void HelicopterBoss::SpawnWeapon() {
  // A BlowUp still pending from the last life would otherwise destroy the parts of the new one.
  fall.Kill();
  for (const auto& character : characters) character->ResetCharacter();
  SimpleWeaponGeneric::SpawnWeapon();
  currentWeaponCharacters = static_cast<int>(characters.size());
  if (debrises) debrises->ForceDeactivate();
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalAngle(0);
  object.SetActive(true);

  // What the life before has left
  isComing = true;
  isOut = isHelmDisable = isHelmCircleMiddleDisable = isHelmCircleBackDisable = false;
  for (const auto& character : characters) character->AnimatorController()->Set("isIdle", false);
  // Fall has switched this off.
  backRotorAnimator->SetEnabled(true);
  explosive->SetActive(false);
  // Fall has detached the explosive. The parent has to come first, because the stored position is
  // local to it.
  explosive->transform.SetParent(transform);
  explosive->transform.SetLocalPosition(explosivePosition);
  if (gunFireEffect) gunFireEffect->SetActive(true);

  SoundsManager::PlayLoop("EnemyBossHelicopter_Fly", object.Id());
}

void HelicopterBoss::FlyToPosition() {
  // A dead first crew member ends the flights, but not the first one: that has to bring the boss
  // into view.
  if (!MayFly() || (characters.at(0)->IsKilled() && !isComing) || isDestroyed || !IsWeaponActive()) return;
  Vector2 target = GetPositionInsideCamera();
  // Also reached in mid-flight, for instance when some part thaws; the old flight must go, or two
  // would pull at the same transform.
  movingWeaponTween.Kill();
  movingWeaponTween = Tween::Sequence()
                          .Append(MoveTo(transform, target, moveSeconds).Ease(Ease::Linear))
                          .Join(FlyRotation(target))
                          .Owner(this)
                          .OnEnd([this] {
                            // Cleared before the next call, so that from here on a lost main rotor
                            // or a dead first crew member does stop the boss.
                            isComing = false;
                            FlyToPosition();
                          });
}

Tween HelicopterBoss::FlyRotation(Vector2 nextPosition) {
  // Leans by -10 degrees when the target lies to the left, by 10 otherwise, also when it is
  // straight above or below.
  return RotateTo(transform, nextPosition.x < transform.Position().x ? -10.0f : 10.0f, moveSeconds);
}

// The position of the camera is read anew for each flight, its extent is not. With a horizontal
// extent of 60 and the default margins, x lies between 50 - 60 = -10 and 60 - 16 = 44 from the
// centre.
Vector2 HelicopterBoss::GetPositionInsideCamera() const {
  Vector2 eye = Camera::Main()->transform.Position();
  float x = Random::Shared().Range(offsetLeftBound - horizontalExtend, horizontalExtend - offsetRightBound);
  float y = Random::Shared().Range(offsetBottomBound - verticalExtend, verticalExtend - offsetTopBound);
  return eye + Vector2{x, y};
}

// On its way in only frost stops it: whatever it loses there, it must not hang where no shot can reach it.
bool HelicopterBoss::MayFly() const {
  // A destroyed rotor is judged by isComing alone, one that is still there by its frost. Both main
  // rotors must pass: with one shot off and one intact, the boss finishes its first flight and
  // then stays where it is.
  auto carries = [this](const Ref<SceneObject>& helm) {
    Ref<WeaponPart> rotor = helm->Get<WeaponPart>();
    return rotor->IsDestroyed() ? isComing : !rotor->IsFrozen();
  };
  return carries(helms.at(0)) && carries(helms.at(1));
}

void HelicopterBoss::OnFrame() {
  if (!WeaponController()) return;
  SimpleWeaponGeneric::OnFrame();
  CheckHelmDisable();
  CheckIsOut();
}

void HelicopterBoss::CheckHelmDisable() {
  if (!helms.at(0)->ActiveSelf() || !helms.at(1)->ActiveSelf()) {
    SendIdle(0, isHelmDisable);
    // On the first flight MayFly can still be true here; the flight then goes on to its end, and
    // the following call of FlyToPosition refuses.
    if (!MayFly()) movingWeaponTween.Kill();
  }
  if (!helms.at(2)->ActiveSelf()) SendIdle(1, isHelmCircleMiddleDisable);
  if (!helms.at(3)->ActiveSelf()) SendIdle(2, isHelmCircleBackDisable);
}

// The flag is set only when the animator really gets the order. While that animator is disabled
// the call does nothing, and OnFrame tries again in the next frame.
void HelicopterBoss::SendIdle(int member, bool& isDisabled) {
  Ref<Character::CharacterBase> character = characters.at(member);
  if (isDisabled || !character || character->IsKilled() || !character->AnimatorController()->Enabled()) return;
  isDisabled = true;
  character->AnimatorController()->Set("isIdle", true);
}

// The first sighting may have ended its entrance already.
void HelicopterBoss::CheckIsOut() {
  if (isOut || !BossEnd::HasComeIntoView(*this)) return;
  // The event is left out only if the boss is showed and is also one that starts shooting when
  // visible. isOut is set either way, so this is decided once a life.
  if (!isShowed || !isStartShootingWhenVisible) EventManager::bossHideffect(static_cast<int>(Entrance()));
  isOut = true;
}

void HelicopterBoss::OnPartFrozen(WeaponPart& part) {
  // Frost on a part other than the main rotors leaves MayFly as it was, and the flight goes on.
  if (!MayFly()) movingWeaponTween.Kill();
  SimpleWeaponGeneric::OnPartFrozen(part);
}

void HelicopterBoss::OnPartUnFrozen(WeaponPart& part) {
  // Any thaw draws a new target if flying is allowed, even when a flight is under way.
  FlyToPosition();
  SimpleWeaponGeneric::OnPartUnFrozen(part);
}

void HelicopterBoss::OnMovingPartFrozen() {
  if (gunFireEffect && gun->object.IsActive() && gun->Get<WeaponPart>()->IsFrozen()) gunFireEffect->SetActive(false);
}

void HelicopterBoss::PartDestroyed(bool isCritical) {
  if (isCritical && !isDestroyed) Fall();
  SimpleWeaponGeneric::PartDestroyed(isCritical);
}

void HelicopterBoss::Fall() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ResetRigidbody();
  for (const auto& character : characters) character->ActivateRagdoll();
  backRotorAnimator->SetEnabled(false);
  explosive->transform.SetParent(nullptr);  // the level clears the rest away before it blows up
  // Sinks to the height of the tower's position, whatever height the boss was at.
  MoveYTo(explosive->transform, InfoGameplayController::instance->towerPosition->Position().y,
          fallSeconds);  // the road
  // The handle is kept so that SpawnWeapon can cancel the blast.
  fall = CallAfter(fallSeconds, Clock::Real, this, [this] { BlowUp(); });
}

void HelicopterBoss::BlowUp() {
  SoundsManager::PlaySound("BigBomb_Explosion");
  EffectManager::PlayEffect(EffectManager::EffectsType::Explosion, explosive->transform.Position(), 3.0f);
  // Inactive since SpawnWeapon; the effect above is played at the place to which it has sunk.
  explosive->SetActive(true);
  DestroyAllWeaponPart();
}

void HelicopterBoss::WeaponDestroyed() {
  // Keeps a second call from counting the kill again.
  if (isDestroyed) return;
  movingWeaponTween.Kill();
  BossMusic::Stop();
  for (const auto& character : characters) character->CatapultDestroyed(true);
  if (debrises) debrises->ActivateDebris(transform, false);
  BossEnd::CountKill(*this, AchievementType::BossHelicopterKill);
  SimpleWeaponGeneric::WeaponDestroyed();
  StopFlyingSound();
}

void HelicopterBoss::OnDisabled() {
  SimpleWeaponGeneric::OnDisabled();
  movingWeaponTween.Kill();
  StopFlyingSound();
}

void HelicopterBoss::StopFlyingSound() {
  // The loop was started under the id of this object, so the same id is needed to stop it. The
  // manager is checked because OnDisabled may come when it is already gone.
  if (SoundsManager::instance) SoundsManager::StopSound("EnemyBossHelicopter_Fly", object.Id());
}

}  // namespace Logic::Weapon
