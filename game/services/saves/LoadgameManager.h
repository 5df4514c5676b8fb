#pragma once
#include <map>
#include <optional>

#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"

class Hashtable;
namespace UICanvas::Window {
class UILoadingGameScreen;
}

// Leads from a sign-in to the choice between the progress on the device and that in the cloud. Meanwhile it shows a
// screen, which ends with the answer, a cancel or a timeout.
class LoadgameManager : public Component {
  FIELDS(LoadgameManager, Component)

 public:
  using UserData = std::map<std::string, std::string>;

  static constexpr float timeoutLoadingScreen = 30;
  static inline bool IsLoadingScreenActive = false;
  static inline bool IsCanceledLoadingSave = false;  // until the next sign-in
  static inline bool IsRemoteDataLoaded = false;     // a snapshot waits in the choice window

  void ShowLoadingScreen();
  void HideLoadingScreen();
  void HideScreenAndResetTimeout();
  Routine CheckTimeoutTime();
  void OnRemoteDataLoaded(const std::optional<std::string>& jsonString, const std::string& passData);
  void OnSelfDataLoaded(const std::string& userId, const UserData& userData);
  void EnableLoadingScreen(bool /*isCheckConnected*/) {}

  // On iOS the snapshot comes from the keychain.
  Routine CheckCountry();
  void OnAuthenticate(const std::string& result);

  // For written scenes, as if the cloud had sent this text.
  void OfferSnapshot(std::string text) { OnRemoteDataLoaded(text, ""); }
  OPERATIONS(Component, OfferSnapshot)

  void OnCreated() override;
  void OnEnabled() override { Listen(true); }
  void OnDisabled() override { Listen(false); }

 private:
  void Listen(bool listens);
  void OnScreenOpened(UICanvas::Window::UILoadingGameScreen& screen);
  void Cancel();
  void OnPlayerConnectingToServices() { ShowLoadingScreen(); }
  void OnPlayerAuthenticated();
  void OnPlayerConnectionCompleted();
  void OnAuthStarted(const Hashtable&) { ShowLoadingScreen(); }
  void OnAuthEnded(const Hashtable&) { HideScreenAndResetTimeout(); }
  void OnUserAuthenticated(const Hashtable&);
  void ChangedActiveScene(const std::string& scene);

  Ref<UICanvas::Window::UILoadingGameScreen> loadingScreen;
  RoutineHandle timeoutRoutine;
  double startMoment = 0;
  bool isTimeout = false;
  bool iosSelectOpened = false;
};
