/*
 * Runs the state machine of the guns with small steps that write a diary, whose letters and dots
 * show the exact order of entering and leaving. Build connects the signal of a state that ends by
 * itself to PlayNextState, so brief steps move the machine on, while lasting ones stay until
 * something else does. Nested and parallel states are checked in the same way, and a real
 * overheater shows how events reach the outermost machine.
 */
#include "game/modes/tank/subweapons/aiming/Launcher.h"
#include "game/modes/tank/subweapons/firing/Overheater.h"
#include "game/modes/tank/subweapons/machine/ParallelStateRunner.h"
#include "game/modes/tank/subweapons/machine/SubStateMachine.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

namespace AutomaticWeapons {

class SubWeaponMachine : public testing::Test {
 protected:
  // Writes its letter when entered, and a dot when left.
  class Step : public State {
   public:
    Step(std::string& diary, char letter, bool isBrief) : diary(diary), letter(letter), isBrief(isBrief) {}
    void OnEntering() override {
      diary += letter;
      // Asks to leave while still being entered, the hardest moment for the machine, which must
      // finish the entry first.
      if (isBrief) InternalExit();
    }
    void OnExiting() override { diary += '.'; }

   private:
    std::string& diary;
    char letter;
    bool isBrief;
  };

  void SetUp() override {
    Scenes::MakeEmpty("Test");
    host = SceneObject::Create("Host").Add<Launcher>();
  }
  // The scene and the host go while the diary that the steps refer to still exists.
  void TearDown() override {
    Scenes::MakeEmpty("Empty");
    Loop::Frame(0);
  }
  std::shared_ptr<IState> Brief(char letter) { return std::make_shared<Step>(diary, letter, true); }
  std::shared_ptr<IState> Lasting(char letter) { return std::make_shared<Step>(diary, letter, false); }
  void Build(const StateList& states) {
    machine = std::make_unique<StateMachine>(host, states);
    // The machine is looked up when the signal comes, so the handler follows whatever machine the
    // fixture holds by then.
    machine->StateInternalExit.Add(host, [this](IState&) { machine->PlayNextState(); });
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame(1 / 60.0f);
  }

  Ref<Component> host;
  std::unique_ptr<StateMachine> machine;
  std::string diary;
};

TEST_F(SubWeaponMachine, KeepsAStepForTheEndOfItsPause) {
  Build({Lasting('a'), Lasting('b')});
  machine->Launch();
  machine->PlayState(2);
  machine->Pause();
  // The step asked for during the pause is kept: three frames change nothing, and the first frame
  // after Resume leaves a and enters b.
  machine->PlayNextState();
  Frames(3);
  EXPECT_EQ(diary, "a");
  machine->Resume();
  Frames(1);
  EXPECT_EQ(diary, "a.b");
  // States that already belong to a machine cannot be given to a second one.
  EXPECT_THROW(StateMachine(host, machine->States()), std::logic_error);
}

TEST_F(SubWeaponMachine, LeavesAnInnerCycleOnlyAtTheEndOfARound) {
  // The count is shared, so copies of the condition go on counting together.
  auto isThirdRoundOver = [rounds = std::make_shared<int>()] { return ++*rounds == 3; };
  Build({std::make_shared<SubStateMachine>(host, StateList{Brief('a'), Brief('b')}, isThirdRoundOver), Lasting('z')});
  machine->Launch();
  Frames(20);
  std::erase(diary, '.');
  // Three full rounds and the start of a fourth have to come first, then z within nine letters, as
  // in abababaz or ababababz.
  EXPECT_TRUE(diary.starts_with("abababa") && diary.ends_with("z") && diary.size() <= 9) << diary;
}

TEST_F(SubWeaponMachine, LeavesParallelStatesWhenAnyOrAllAreDone) {
  using enum ParallelStateRunner::ExitWhen;
  Build({std::make_shared<ParallelStateRunner>(StateList{Brief('a'), Lasting('b')}, AnyExited),
         std::make_shared<ParallelStateRunner>(StateList{Brief('c'), Lasting('d')}, AllExited)});
  machine->Launch();
  Frames(20);
  // When a is done, both it and b are left, hence the two dots. In the second runner d never ends,
  // so c gets no dot either, although it is done.
  EXPECT_EQ(diary, "ab..cd");
}

TEST_F(SubWeaponMachine, TellsOfHeatFromAnyDepthAndBlocksUntilCold) {
  struct Gauge {
    void OnHeat(const OverheatChangedEventArgs& args) { heats.push_back(args.NormalizedOverheatValue); }
    void OnEnd(const OverheatEndsEventArgs&) { ends++; }
    std::vector<float> heats;
    int ends = 0;
  } kept, removed;
  auto overheater = std::make_shared<Overheater>(host, 15, 15, 0.6f);
  auto runner = std::make_shared<ParallelStateRunner>(StateList{overheater});
  Build({std::make_shared<SubStateMachine>(host, StateList{Brief('a'), runner}, [] { return true; }), Lasting('z')});
  // One gauge is registered twice but must hear each event once; otherwise its second value would
  // be 1 again and not 14.4 / 15.
  for (Gauge* gauge : {&kept, &removed, &kept}) machine->RegisterCallback(EventCallback(gauge, &Gauge::OnHeat));
  machine->RegisterCallback(EventCallback(&kept, &Gauge::OnEnd));
  // A new callback object is enough to unregister, since it is matched by its target and method.
  machine->UnregisterCallback(EventCallback(&removed, &Gauge::OnHeat));
  machine->Launch();

  // Cooling from 15 by 0.6 takes 25 steps, which gives 26 values with the first. At one step a
  // second it is still hot after 24.7 seconds and cold after 25.7.
  Frames(24 * 60 + 40);
  EXPECT_TRUE(overheater->IsOverHeated());
  Frames(60);
  EXPECT_TRUE(diary.ends_with("z"));
  EXPECT_EQ(kept.ends, 1);
  ASSERT_EQ(kept.heats.size(), 26u);
  EXPECT_FLOAT_EQ(kept.heats[1], 14.4f / 15);
  EXPECT_TRUE(removed.heats.empty());
}

}  // namespace AutomaticWeapons
