#include "game/services/config/RemoteConfig.h"
#include "game/services/config/RemoteConfigurator.h"
#include "game/services/consent/CloudControlModule.h"
#include "game/services/consent/Status_Scene.h"
#include "game/services/consent/TovPlugin.h"
#include "game/services/consent/TovThreadDispatcher.h"
#include "runtime/platform/config/LocalRemoteConfig.h"
#include "tests/services/ServicesTest.h"

namespace ConsentTests {
using namespace TovPlug;
using enum StandIn::Manner;

class Consent : public ServicesTest {
 protected:
  // The service and the settings are shared by all tests, so what a test changed in them is put
  // back.
  void TearDown() override {
    service.Set("status", "1");
    TovPlugin::Settings->showGdprOnFirstLaunch = false;
    ServicesTest::TearDown();
  }
  // The count starts at zero for each round, and the flag is set before the flow starts, for with
  // it off the flow completes at once.
  void Ask(StandIn::Manner manner) {
    service.manner = manner;
    completions = 0;
    TovPlugin::Settings->showGdprOnFirstLaunch = true;
    TovPlugin::InitConsentFlowOnFirstLaunch([this] { completions++; });
  }

  StandIn& service = *StandIn::All().at("consent");
  int completions = 0;
};

TEST_F(Consent, CompletesOnceHoweverTheServiceAnswers) {
  TovPlugin::InitConsentFlowOnFirstLaunch([this] { completions++; });
  EXPECT_EQ(completions, 1) << "at once, with all steps off";
  for (StandIn::Manner manner : {Works, Fails, Twice, OtherThread, Late, Silent}) {
    Ask(manner);
    // Seven seconds outlast the wait for a silent service, which ends between 5.4 and 5.6.
    Play(7);
    EXPECT_EQ(completions, 1) << ToText(manner);
  }
}

TEST_F(Consent, GivesASilentServiceItsOwnTimeUnlessConsentIsRequired) {
  ExpectError("consent status");
  // A round that works goes first, so that the silent one shows its wait is counted from its own
  // start.
  Ask(Works);
  Play(3);
  Ask(Silent);
  Play(5.4f);
  EXPECT_EQ(completions, 0);
  Play(0.2f);
  EXPECT_EQ(completions, 1);

  // With this status consent is required, and silence holds the flow for 20 seconds and more. Only
  // a status that can't be read ends it.
  service.Set("status", "2");
  Ask(Silent);
  Play(20);
  EXPECT_EQ(completions, 0);
  service.Set("status", "throws");
  Play(0.6f);
  EXPECT_EQ(completions, 1);
}

TEST_F(Consent, DispatchesInOrderAndGoesOnAfterAFault) {
  ExpectError("no luck");
  TovPlugin::Init();
  std::string order;
  TovThreadDispatcher::Enqueue([&] { order += "a"; });
  TovThreadDispatcher::Enqueue([] { throw std::runtime_error("no luck"); });
  std::future<bool> last = TovThreadDispatcher::EnqueueAsync([&] { order += "b"; });
  // The fault ends the work of this frame, so "b" has to wait for the next one.
  Loop::Frame(0.01f);
  EXPECT_EQ(order, "a");
  Loop::Frame(0.01f);
  // An assertion that stops the test, for get would block forever if the last action had not run.
  ASSERT_EQ(order, "ab");
  EXPECT_TRUE(last.get());
}

TEST_F(Consent, KeepsTheSwitchesOfServicesAndClouds) {
  Status_Scene().SetAcces_GDPR(false);
  EXPECT_EQ(Saved::GetInt("visiblToggleAdMob"), 1);
  Status_Scene later;
  later.Inspection_dataToglesGDPR();
  EXPECT_FALSE(later.GetAcces_GDPR());
  EXPECT_TRUE(later.GetAcces_GoogleAnlGDPR());

  EXPECT_EQ(CloudControlModule::CloudState(), 1);
  Add<CloudControlModule>();
  Play(0.1f);
  // The fallback of -1 tells a saved 0 from a value that was never saved.
  EXPECT_EQ(Saved::GetInt("CloudState", -1), 0);
  CloudControlModule::ChangeCloudState();
  EXPECT_EQ(Saved::GetInt("CloudState"), 1);
}

using RemoteValues = ServicesTest;

TEST_F(RemoteValues, ComeFromAFetchThatWorksThoughOneBeforeItEndedStrangely) {
  auto& service = static_cast<LocalRemoteConfig&>(RemoteConfigService::Current());
  service.onServer = {{"On", "false"}, {"Hour", "7"}};
  service.manner = Fails;
  service.statusOfFailure = RemoteConfigService::FetchStatus::Pending;
  Add<RemoteConfig>().SetupRemoteConfig();
  Play(0.2f);
  // The failed fetch brought nothing, so the fallback holds although the server says false.
  EXPECT_TRUE(RemoteConfig::GetBool("On", true));
  service.manner = OtherThread;
  RemoteConfig::instance->ForceFetch();
  Play(0.2f);
  EXPECT_FALSE(RemoteConfigurator::GetBool("On", true));
  EXPECT_EQ(RemoteConfig::GetString("Hour", ""), "7");
  // The fetched "7" is not used here: these numbers come from a saved document, as the next test
  // shows.
  EXPECT_EQ(RemoteConfigurator::GetInt("Hour", 19), 19);
  service.onServer.clear();
}

TEST_F(RemoteValues, OfNumbersComeFromASoundDocument) {
  ExpectError("Error reading config file =>");
  // A number under "int" is taken; one missing there, or a document that breaks off, leaves the
  // fallback of 3.
  for (auto [document, tickets] : {std::pair{R"({"int":{"Tickets":9},"other":1})", 9},
                                   {R"({"bool":{"Tickets":true}})", 3},
                                   {R"({"int":{"Tickets":9)", 3}}) {
    Restart();
    Saved::SetText("RemoteConfig_Setup", document);
    Add<RemoteConfigurator>();
    Play(0.1f);
    EXPECT_EQ(RemoteConfigurator::GetInt("Tickets", 3), tickets) << document;
  }
}
}  // namespace ConsentTests
