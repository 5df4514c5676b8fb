#pragma once
#include <gtest/gtest.h>

#include "game/core/scenes/SceneIndex.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Scene.h"
#include "runtime/platform/StandIn.h"
#include "runtime/platform/StandInCard.h"
#include "runtime/storage/Saved.h"
#include "tests/ExpectError.h"
#include "tests/WholeGameFrame.h"
#include "tests/storage/TemporaryFolder.h"

// The whole game in its main menu, on services that work.
class MoneyTest : public testing::Test {
 protected:
  void SetUp() override {
    Saved::Open(folder.path);
    Saved::SetInt("FirstGameEnter", 1);     // or the menu leads on into the first level
    Saved::SetInt("FirstOpenPrefsKey", 0);  // or it brings up the free gold
    ResetServices();
    Launch();
  }
  void TearDown() override {
    Quit();
    ResetServices();
  }

  static void Launch() {
    Scenes::LoadNow("InitScene");
    // Ends as soon as the main menu is there, and gives up after 600 frames, or ten seconds.
    for (int i = 0; i < 600 && !IsActiveScene(SceneIndex::MainScene); i++) WholeGameFrame(1 / 60.0f);
  }
  static void Quit() {
    Scenes::MakeEmpty("Test");
    // An empty scene does not remove what is kept from scene to scene, so each remaining
    // component's root is destroyed too. The frames after it let that take effect.
    for (const Ref<Component>& kept : FindAll<Component>()) Destroy(Ref<SceneObject>(kept->transform.Root().object));
    Play(0.1f);
  }
  static void Play(float seconds) {
    // Runs 50 frames for a second, so 0.1 gives 5; a part of a frame counts as a whole one.
    for (int i = 0; i < seconds * 50; i++) WholeGameFrame(0.02f);
  }
  static StandIn& Service(const std::string& name) { return *StandIn::All().at(name); }
  static long Sent(const std::string& service, const std::string& text) {
    return std::ranges::count_if(Service(service).sent,
                                 [&](const std::string& line) { return line.find(text) != std::string::npos; });
  }
  static void AcceptCard() {
    // The card needs some time to come up. If there is none, as after a failed advert, only the
    // time passes.
    Play(2.2f);
    if (Ref<StandInCard> card = FindAny<StandInCard>()) card->accept->Click();
    Play(0.2f);
  }

  TemporaryFolder folder;

 private:
  static void ResetServices() {
    for (const auto& [name, service] : StandIn::All()) {
      service->manner = StandIn::Manner::Works;
      service->sent.clear();
    }
    Service("adverts").Set("reward", "before");
  }
};
