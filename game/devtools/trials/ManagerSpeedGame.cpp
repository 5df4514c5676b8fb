/*
 * Sets the time scale of the game from the wheel, a pinch and keys, and shows it in a label on a
 * canvas of its own. An enabled frame reads the mouse, applies the speed, then reads keys and
 * pinch, so these take hold on the next frame. Disabling restores normal time but keeps the chosen
 * speed, which returns on enabling.
 */
#include "game/devtools/trials/ManagerSpeedGame.h"

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/input/Input.h"
#include "runtime/input/Mouse.h"
#include "runtime/input/Pinch.h"
#include "runtime/object/Scene.h"
#include "runtime/text/Format.h"
#include "runtime/time/Time.h"

namespace {
constexpr float usualPhysicsStep = 0.02f;
}

void ManagerSpeedGame::Disable() {
  isEnabled = false;
  Time::scale = 1;
  Time::step = usualPhysicsStep;
}

void ManagerSpeedGame::OnStart() {
  Scenes::Keep(object);
  styleGUI.size = 60;
  styleGUI.color = {1, 0, 0, 1};
  MakeReadout();
  Time::scale = speed;
}

void ManagerSpeedGame::OnFrame() {
  readout->SetEnabled(isEnabled);
  if (!isEnabled) return;
  FollowMouse();
  Apply();
  FollowKeysAndFingers();
  readout->text = Format("Scale time: {0:0.##}", Time::scale);
}

void ManagerSpeedGame::MakeReadout() {
  Canvas& canvas = RectTransform::Create("SpeedCanvas", transform).object.Add<Canvas>();
  canvas.order = 32000;
  canvas.SetScaleFactor(1);
  RectTransform& box = RectTransform::Create("SpeedReadout", canvas.transform);
  box.SetAnchors({0.5f, 1}, {0.5f, 1});
  box.SetPivot({0, 1});
  box.SetSize({200, 100});
  box.SetPlace({-150, -10});
  readout = box.object.Add<Text>();
  readout->style = styleGUI;
  readout->style.align = TextAlign::Left;
  readout->style.wraps = false;
}

void ManagerSpeedGame::FollowMouse() {
  if (Mouse::Wheel() > 0)
    speed += speedValue;
  else if (Mouse::Wheel() < 0)
    speed -= speedValue;
  else if (Mouse::MiddleDown())
    speed = 1;
  speed = std::max(speed, 0.f);
}

// A step of no length would never end a frame, once anybody else lets time run again.
void ManagerSpeedGame::Apply() {
  constexpr float slowestStepping = 0.01f;
  Time::scale = speed;
  // The step grows with the speed, so the physics steps per real second stay about the same: speed
  // 2 gives a step of 0.04.
  Time::step = usualPhysicsStep * std::max(speed, slowestStepping);
}

void ManagerSpeedGame::FollowKeysAndFingers() {
  constexpr float pixelsPerSpeed = 200, fastest = 30;
  if (Input::KeyDown(' ')) speed = 0;
  if (Input::KeyDown('r')) speed = 1;
  // Rounds to tenths and stays within 0 and 30: at speed 1 a pinch of 64 gives 1.32, which becomes
  // 1.3.
  if (float pinch = PinchChange())
    speed = std::clamp(std::nearbyint((speed + pinch / pixelsPerSpeed) * 10) / 10, 0.f, fastest);
}
