#pragma once
#include "runtime/object/Scene.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/FrameRate.h"
#include "runtime/time/Time.h"

// Lets the game draw as many frames as it can.
class FPS_Controller : public Component {
 public:
  bool stat_FPS = true;
  float deltaTime = 0;  // of a frame, smoothed
  FIELDS(FPS_Controller, Component, stat_FPS, deltaTime)

  void OnCreated() override {
    if (!stat_FPS) return;
    FrameRate::target = 600;
    Scenes::Keep(object);
  }
  void OnFrame() override { deltaTime += (Time::realFrame - deltaTime) * 0.1f; }
};
