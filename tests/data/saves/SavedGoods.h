/*
 * Gives tests of saved values a folder of their own and lets them restart the game's managers on
 * it, with frames run by hand in steps of 1/60 second.
 */
#pragma once
#include <gtest/gtest.h>

#include "game/data/progress/SavedInt.h"
#include "runtime/content/Content.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

// Managers on one object, which can be started again on what they have saved.
class SavedGoods : public testing::Test {
 protected:
  virtual void AddManagers() = 0;

  void SetUp() override {
    Scenes::MakeEmpty("Test");
    Saved::Open(folder.path);
  }
  void TearDown() override { Quit(); }

  void Start() {
    Quit();
    game = SceneObject::Create("Managers");
    AddManagers();
    Pass(0.1f);
  }
  // Before the first Start() there is no game to destroy. The 0.02 seconds make two frames, at 0
  // and at 1/60, in which the destruction can take effect.
  void Quit() {
    if (game) Destroy(game);
    Pass(0.02f);
  }
  static void Pass(float seconds) {
    for (float time = 0; time < seconds; time += 1 / 60.0f) Loop::Frame(1 / 60.0f);
  }
  template <class Record>
  static Ref<Record> NewRecord() {
    auto* record = new Record;
    Content::Adopt(*record, KeyAt("Test/Record", record->Id()));
    return record;
  }

  TemporaryFolder folder;
  Ref<SceneObject> game;
};
