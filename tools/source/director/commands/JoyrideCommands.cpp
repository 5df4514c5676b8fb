/*
 * Drives a tank at random through touches and fails as soon as something about the ride looks
 * broken. In each turn of Go the thumbs act when their time has come, one frame is played, and
 * Check then compares the tank with the limits below. The limits are kept as running sums of frame
 * time that fall back to 0 once things are right again. When the tank is lost or the game has
 * ended, a window or a loading screen must follow.
 */
#include <cstdio>

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/drive/TankModeTankTrackKeeper.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/math/Random.h"
#include "runtime/text/Format.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/commands/SureGunner.h"
#include "tools/source/player/Hands.h"
#include "tools/source/player/Sight.h"

namespace JoyrideCommands {

using namespace AutoPlay;

constexpr float longestOutOfView = 2, longestOff = 1, longestHalt = 30, longestSilence = 20;  // seconds

// Somebody who drives for fun: flat out, backwards and to and fro, with the other thumb on whatever else there is.
class Joyrider {
 public:
  Joyrider(int seed, float patience) : chance(seed), gunner(patience, false) {}

  void Go(float seconds) {
    float end = hands.Now() + seconds;
    while (hands.Now() < end && IsDriving()) {
      if (hands.Now() >= nextPedal) ChoosePedal();
      if (hands.Now() >= nextAct) Act();
      hands.Frame();
      // Asked again because the frame may have ended the game or destroyed the tank, which Check
      // is about to use.
      if (IsDriving()) Check();
    }
    LetGo();
    if (IsDriving()) return Say("drives on");
    Say(TankModeLevelLogic::Instance->IsGameEnded ? "has ended" : "is lost");
    if (!hands.WaitUntil([] { return Sight::IsLoading() || Sight::Window(); }, longestSilence))
      throw Failure(Format("no window comes at x = {0:F0}", last.x));
  }

 private:
  static TankModeTankFacade& Tank() { return *TankModeLevelLogic::Instance->CurrentPlayerTank; }

  static bool IsDriving() {
    Ref<TankModeLevelLogic> level = TankModeLevelLogic::Instance;
    return level && !level->IsGameEnded && level->CurrentPlayerTank &&
           !Tank().WeaponController()->weapon->IsDestroyed();
  }

  // Prints the values Check kept last and does not ask the tank, which may be gone by now.
  void Say(const char* what) const {
    std::printf("%s after %.0f s at x = %.0f, tilted by %.0f, stage %d\n", what, hands.Now(), last.x, tilt,
                TankModeEndlessLevelInitializer::Wave());
  }

  // The thumb is released only if it was pressed. held points at string literals, so the view
  // stays valid.
  void LetGo() {
    if (!held.empty()) Input::Release(Hands::PedalThumb);
    held = {};
  }

  void ChoosePedal() {
    LetGo();
    float die = chance.Range(0.0f, 1.0f);
    // Below 0.7 he drives forward for 0.5 to 9 seconds, up to 0.9 back for 0.1 to 2.5, and above
    // that he rolls freely for as long. The next time is set before the early returns, or a button
    // that cannot be touched would be tried again every frame.
    nextPedal = hands.Now() + (die < 0.7f ? chance.Range(0.5f, 9.0f) : chance.Range(0.1f, 2.5f));
    if (die > 0.9f) return;
    const char* pedal = die < 0.7f ? "Pedals/Forward" : "Pedals/Back";
    Ref<SceneObject> button = Sight::Find(pedal);
    if (!Sight::CanTouch(button)) return;
    Input::Press(Hands::PedalThumb, Sight::PixelOf(*button));
    held = pedal;
  }

  void Act() {
    nextAct = hands.Now() + chance.Range(0.3f, 3.0f);
    if (chance.Chance(0.25f)) {
      constexpr const char* buttons[] = {"FirstSkill", "SecondSkill", "ShieldSlot", "FirstProjectileSlot",
                                         "SecondProjectileSlot"};
      // The upper end of a whole-number range is left out, so 0 to 5 draws the indices 0 to 4.
      hands.Tap(Sight::Find(buttons[chance.Range(0, 5)]));
      return;
    }
    // Three times out of four he drags instead, from the middle of the screen and mostly back to
    // the left, in shares of its size.
    Vector2 from = Sight::Pixel(chance.Range(0.2f, 0.6f), chance.Range(0.4f, 0.7f));
    hands.Drag(from, from - Sight::Pixel(chance.Range(0.05f, 0.2f), chance.Range(-0.05f, 0.2f)),
               chance.Range(0.1f, 0.6f));
  }

  void Check() {
    last = Tank().Center();
    // Brings the angle to between -180 and 180, so that 350 is shown as a tilt of -10.
    tilt = std::remainder(Tank().MainCaterpillarPart()->transform.Angle(), 360.0f);
    // The tank counts as moving once it is more than 10 away from where the count began. Only time
    // with the forward pedal held is added, and letting go does not clear it: presses of 9, 9, 9
    // and 4 seconds around one spot make 31 and fail.
    if (std::abs(last.x - haltedAt) > 10) {
      halt = 0;
      haltedAt = last.x;
    }
    unseen = Camera::Main()->View().Contains(last) ? 0 : unseen + Hands::frame;
    if (unseen > longestOutOfView) throw Failure(Format("the tank is out of view at {0:F0} {1:F0}", last.x, last.y));
    // Counts only with no pedal held; pressing one sets it back to 0.
    off = Tank().Get<TankModeTankTrackKeeper>()->IsTrackOff() && held.empty() ? off + Hands::frame : 0;
    if (off > longestOff) throw Failure(Format("the track is off its wheels at {0:F0}", last.x));
    if (held == "Pedals/Forward") halt += Hands::frame;
    if (halt > longestHalt) throw Failure(Format("the tank is stuck at x = {0:F0}", last.x));
    // The gunner looks about every half second and is told how much time has really passed since
    // his last look.
    if ((sinceShot += Hands::frame) < 0.5f) return;
    gunner.Watch(std::exchange(sinceShot, 0.0f));
  }

  Hands hands{[] { Director::Frame(); }};
  Random chance;
  SureGunner gunner;
  std::string_view held;
  Vector2 last;
  float nextPedal = 0, nextAct = 0, haltedAt = 0, tilt = 0, unseen = 0, off = 0, halt = 0, sinceShot = 0;
};

void Ride(Line& line) {
  float seconds = line.TakeNumber("the time"), patience = line.TakeNumber("the patience");
  Joyrider(line.TakeWhole("the seed"), patience).Go(seconds);
}

const bool known = Commands::Add("Tank levels", {{"tank joyride", "SECONDS PATIENCE SEED",
                                                  "drives to and fro by touches, and shoots about; an enemy or a gate "
                                                  "falls after so long in view. Fails when stuck, out of view, off its "
                                                  "track, or at an end without a window",
                                                  &Ride}});

}  // namespace JoyrideCommands
