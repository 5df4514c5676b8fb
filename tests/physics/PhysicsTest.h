/*
 * Lets physics tests be worked out by arithmetic: SetUp fixes the step at 0.02 seconds and turns
 * gravity off, and the makers put named objects into the scene it emptied. Step then moves time on
 * by whole steps. Gravity is a global, so a test that wants weight sets it after SetUp, and
 * TearDown puts the usual value back.
 */
#pragma once
#include <gtest/gtest.h>

#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "runtime/time/Loop.h"
#include "runtime/time/Time.h"

// An empty scene without gravity, and things to fill it with.
class PhysicsTest : public testing::Test {
 protected:
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    Time::step = 0.02f;
    Physics::gravity = {};
  }
  void TearDown() override { Physics::gravity = {0, -9.81f}; }

  static void Step(int count = 1) {
    // Each frame lasts one step, so Step(50) is one second.
    for (int i = 0; i < count; i++) Loop::Frame(Time::step);
  }
  static SceneObject& Make(const std::string& name, Vector2 place, Ref<Transform> parent = nullptr) {
    SceneObject& object = SceneObject::Create(name, parent);
    object.transform.SetPosition(place);
    return object;
  }
  static Body& MakeBox(const std::string& name, Vector2 place, BodyKind kind = BodyKind::Dynamic,
                       Vector2 size = {1, 1}) {
    SceneObject& object = Make(name, place);
    Body& body = object.Add<Body>();
    body.SetKind(kind);
    // With drag, a speed would no longer be just force times step over mass.
    body.SetDrag(0);
    body.SetSpinDrag(0);
    object.Add<BoxCollider>().SetSize(size);
    return body;
  }
  static BoxCollider& MakeWall(const std::string& name, Vector2 place, Vector2 size) {
    BoxCollider& wall = Make(name, place).Add<BoxCollider>();
    wall.SetSize(size);
    return wall;
  }
};
