/*
 * Gives each test a fresh game with its own saved folder and a fixed clock, and cleans up the
 * state that outlives a test. Tests add their services with Add(), let time pass with Play() and
 * start the game again with Restart(), which leaves saved values and the clock alone.
 */
#pragma once
#include <gtest/gtest.h>

#include "game/core/events/EventManager.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/content/Content.h"
#include "runtime/network/Download.h"
#include "runtime/object/Scene.h"
#include "runtime/platform/StandIn.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

// An empty game with saved values of its own, at noon of Christmas Eve.
class ServicesTest : public testing::Test {
 protected:
  void SetUp() override {
    Saved::Open(folder.path);
    Calendar::SetZone(TimeSpan::FromHours(2));
    Calendar::Set(DateTime(2030, 12, 24, 12));
    Restart();
  }
  void TearDown() override {
    EndAll();
    Calendar::Reset();
    Time::scale = 1;
    for (const auto& [name, service] : StandIn::All()) service->manner = StandIn::Manner::Works;
  }

  static void Restart() {
    EndAll();
    Add<EventManager>();
  }
  template <class T>
  static T& Add() {
    return SceneObject::Create("Service").Add<T>();
  }
  static void Play(float seconds) {
    // Sixty frames make a second, so Play(3) runs 180. Downloads are finished before each frame,
    // so one begun in a frame is dealt with before the next.
    for (int i = 0; i < seconds * 60; i++) {
      Download::FinishAll();
      Loop::Frame(1 / 60.0f);
    }
  }

  TemporaryFolder folder;

 private:
  static void EndAll() {
    Scenes::MakeEmpty("Test");
    // Components that are still found after the scene is emptied lose their whole root object, and
    // a frame is run before anything new is added.
    for (const Ref<Component>& kept : FindAll<Component>()) Destroy(Ref<SceneObject>(kept->transform.Root().object));
    Loop::Frame(1 / 60.0f);
  }
};
