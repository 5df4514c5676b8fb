#pragma once
#include <gtest/gtest.h>

#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/object/Search.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

// A new player's saved values, and a mode's manager that can be started on them again and again.
class ModeTest : public testing::Test {
 protected:
  void SetUp() override {
    Quit();
    Saved::Open(folder.path);
  }
  void TearDown() override { Quit(); }

  void Restart(Ref<SceneObject> manager) {
    Quit();
    Copy(*manager);
  }
  void Quit() {
    Scenes::MakeEmpty("Test");
    for (const Ref<Component>& kept : FindAll<Component>()) Destroy(Ref<SceneObject>(kept->transform.Root().object));
    Loop::Frame(1 / 60.0f);
  }

  TemporaryFolder folder;
};
