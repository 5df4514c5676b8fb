#include "tools/source/player/Gunner.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/progress/DataManager.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/player/launchers/SwivelLauncher.h"
#include "game/player/launchers/cannons/Player_Slingshot_Cannon.h"
#include "game/player/launchers/cannons/Player_mortar.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "tools/source/player/Hands.h"
#include "tools/source/player/Sight.h"

namespace AutoPlay {

namespace {
// A person's limits
constexpr float aimError = 0.035f;  // of the distance
constexpr float leadError = 0.25f;  // of the way that the target makes meanwhile
constexpr float quickestAim = 0.45f, slowestAim = 0.9f, rest = 0.3f;
constexpr float patience = 2.5f;  // for a target that the dots don't reach

// His feel for the weapons
constexpr float shortestPull = 1, fullSwivelPull = 8.2f, fullCatapultPull = 12;
constexpr float swivelDotSeconds = 0.05f, catapultDotSeconds = 0.0875f;
constexpr float tankFieldHeight = 20;  // a pull of so many units crosses the screen from top to bottom
constexpr float steepestLob = 70, deepestDip = -28;
constexpr float towersFoot = 18;  // how far it reaches beyond the muzzle

// A catapult's angle is fixed. Where its stone would strike the rim of a high island, he aims a little higher.
Vector2 OverTheRim(const Arc& shown, Vector2 place) {
  for (float lift : {0.0f, 1.0f, 2.0f, 3.0f}) {
    Vector2 higher = place + Vector2{0, lift};
    std::optional<Arc> arc = shown.AtAngle(shown.velocity.Angle(), higher);
    if (arc && arc->IsClearTo(higher)) return higher;
  }
  return place;
}
}  // namespace

void Gunner::Act(float now) {
  WatchShot();
  const std::optional<Target>& target = lookout.Chosen();
  if (!isDown) {
    if (target && now >= nextAim) BeginAim(now);
    return;
  }
  if (std::optional<Arc> shown = Arc::OfDots(dotSeconds)) {
    shown->gravity *= fall;
    dotsSeen = now;
    if (target) Aim(*target, *shown, now);
  } else if (now > dotsSeen + 2 * patience) {
    LetGo();  // the weapon has not taken this touch
  } else if (swivels && now > dotsSeen + 0.1f && now < dotsSeen + 0.4f) {
    angle = std::min(angle + 1, steepestLob);  // the dots may end in the ground
  }
  if (isDown) MoveThumb();
}

void Gunner::LetGo() {
  if (std::exchange(isDown, false)) Input::Release(Hands::AimingThumb);
}

void Gunner::BeginAim(float now) {
  auto* weapon = Lookout::OwnWeapon()->WeaponBase().Get();
  bool isMortar = dynamic_cast<Logic::Weapon::Cannon::Player_mortar*>(weapon);
  swivels = dynamic_cast<Logic::Weapon::SwivelLauncher*>(weapon) && !isMortar &&
            !dynamic_cast<Logic::Weapon::Cannon::Player_Slingshot_Cannon*>(weapon);
  dotSeconds = swivels || isMortar ? swivelDotSeconds : catapultDotSeconds;
  bool aimsLeft = TankModeLevelLogic::Instance && Logic::Global::DataManager::instance->IsTankModeLeftHandControl();
  anchor = Sight::Pixel(aimsLeft ? 0.35f : 0.65f, 0.6f);
  if (topSpeed == 0) pull = swivels ? fullSwivelPull : fullCatapultPull / 2;
  isDown = true;
  aimedAt = nullptr;
  dotsSeen = now;
  Judge();
  Input::Press(Hands::AimingThumb, anchor);
}

void Gunner::Judge() {
  misjudgement = Vector2{Scatter(), Scatter()} * (aimError * person.sloppiness);
  leadShare = 1 + Scatter() * leadError * person.sloppiness;
}

void Gunner::Aim(const Target& target, const Arc& shown, float now) {
  if (std::exchange(aimedAt, target.object) != target.object) {
    aimBegan = now;
    steadyAt = now + chance.Range(quickestAim, slowestAim) * person.slowness;
  }
  if (pull >= fullSwivelPull || topSpeed == 0) topSpeed = shown.velocity.Length();
  if (pull <= shortestPull) leastSpeed = shown.velocity.Length();
  Vector2 place = Guess(target, shown);
  if (!swivels) place = OverTheRim(shown, place);
  std::optional<Arc> wanted = Plan(shown, place);
  if (wanted) Correct(shown, *wanted);

  float miss = std::abs(shown.At(shown.SecondsTo(place.x)).y - place.y);
  float tolerance = 0.5f + 1.2f * (now - aimBegan);
  if (wanted && now >= steadyAt && miss < tolerance) {
    if (swivels) flight = shown;
    shotPlace.reset();
    return Fire(now);
  }
  if (now < aimBegan + patience) return;
  // The dots end long before the tower's foot, so there he tries his luck.
  if (!TankModeLevelLogic::Instance && place.y < shown.start.y && place.x < shown.start.x + towersFoot)
    return Fire(now);
  lookout.NoteOutOfReach();
  LookAgain();
}

// He may have taken the target to be inside its island, or his weapon to be weaker than it is. Holding on to that, he
// would never fire.
void Gunner::LookAgain() {
  aimedAt = nullptr;
  Judge();
  if (swivels) pull = fullSwivelPull;
}

Vector2 Gunner::Guess(const Target& target, const Arc& shown) const {
  constexpr float longestLead = 2.5f;
  Vector2 place = target.place;
  for (int i = 0; i < 2; i++)
    place = target.place + target.velocity * (std::clamp(shown.SecondsTo(place.x), 0.0f, longestLead) * leadShare);
  return place + misjudgement * Distance(shown.start, target.place);
}

// Straight at it where he can, else in a lob over what is in the way.
std::optional<Arc> Gunner::Plan(const Arc& shown, Vector2 place) const {
  if (!swivels) return shown.AtAngle(shown.velocity.Angle(), place);
  std::optional<Arc> direct = shown.AtSpeed(topSpeed, place);
  if (direct && direct->velocity.Angle() < deepestDip) return Drop(shown, place);
  if (!direct || direct->IsClearTo(place)) return direct;
  if (std::optional<Arc> lob = Lob(shown, place, direct->velocity.Angle(), topSpeed / 3)) return lob;
  return Lob(shown, place, direct->velocity.Angle(), leastSpeed);  // a rail gun lobs only with a light pull
}

std::optional<Arc> Gunner::Lob(const Arc& shown, Vector2 place, float flattest, float slowest) {
  for (float lob = 10 * std::ceil(flattest / 10); lob <= steepestLob; lob += 10) {
    std::optional<Arc> arc = shown.AtAngle(lob, place);
    if (arc && arc->velocity.Length() > slowest && arc->IsClearTo(place)) return arc;
  }
  return std::nullopt;
}

// No barrel points at the foot of its own tower: a weak shot falls there.
std::optional<Arc> Gunner::Drop(const Arc& shown, Vector2 place) const {
  std::optional<Arc> dipped = shown.AtAngle(deepestDip, place);
  return dipped && dipped->velocity.Length() > leastSpeed ? dipped : shown.AtAngle(steepestLob - 2, place);
}

// The barrel follows the thumb with a delay, so the thumb moves gently.
void Gunner::Correct(const Arc& shown, const Arc& wanted) {
  float speedLacking = wanted.velocity.Length() / shown.velocity.Length() - 1;
  if (swivels && wanted.velocity.Length() > topSpeed * 0.99f) speedLacking = 0.3f;
  pull = std::clamp(pull + 2 * std::min(speedLacking, 0.3f), shortestPull, swivels ? fullSwivelPull : fullCatapultPull);
  if (!swivels) return;
  float lacking = wanted.velocity.Angle() - shown.velocity.Angle();
  angle = std::clamp(angle + 0.2f * lacking, wanted.velocity.Angle() - 10, wanted.velocity.Angle() + 10);
}

void Gunner::MoveThumb() const {
  Vector2 pixelsPerUnit = Vector2{1, 1} * Camera::Main()->PixelsPerUnit();
  if (TankModeLevelLogic::Instance) pixelsPerUnit.y = Sight::Pixel(0, 1).y / tankFieldHeight;
  Input::Move(Hands::AimingThumb, anchor - Vector2{pull, 0}.Rotated(swivels ? angle : 0) * pixelsPerUnit);
}

void Gunner::Fire(float now) {
  LetGo();
  lookout.NoteShot();
  nextAim = now + rest;
}

// A rocket flies much straighter than its dots. He sees it, and aims the next one so.
void Gunner::WatchShot() {
  if (!flight) return;
  constexpr float nearMuzzle = 9, farEnough = 15, quiteFar = 45;
  const Ref<SceneObject>& shot = InfoGameplayController::instance->projectile;
  bool flies = shot && shot->IsActive();
  Vector2 place = flies ? Vector2(shot->transform.Position()) : Vector2{};
  if (!shotPlace) {
    if (!flies || Distance(place, flight->start) > nearMuzzle) return;  // it is the last one still
    shotPlace = place;
    shotSlope = INFINITY;
  }
  Vector2 way = place - *shotPlace;
  bool hasBounced = way.x < 0 || way.y > (shotSlope + 0.1f) * way.x;
  if (flies && !hasBounced && place.x < flight->start.x + quiteFar) {
    if (way.x > 0) shotSlope = way.y / way.x;
    shotPlace = place;
    return;
  }
  if (shotPlace->x > flight->start.x + farEnough) {
    float seconds = flight->SecondsTo(shotPlace->x), promised = flight->gravity / fall * seconds * seconds / 2;
    float fallen = flight->start.y + flight->velocity.y * seconds - shotPlace->y;
    fall = Lerp(fall, std::clamp(fallen / promised, 0.05f, 1.0f), 0.5f);
  }
  flight.reset();
  shotPlace.reset();
}

float Gunner::Scatter() { return chance.Range(-1.0f, 1.0f) + chance.Range(-1.0f, 1.0f) + chance.Range(-1.0f, 1.0f); }

}  // namespace AutoPlay
