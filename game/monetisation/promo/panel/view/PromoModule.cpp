/*
 * Downloads the promotion document, fills the carousel from it, and shows or hides the panel as
 * the carousel's count, the loaded scene and the ads purchase change. GetJsonData stores the
 * document, ReadJsonDataFromfile reads it back, and ProcessJsonData shows stored pictures and
 * sends for the others. A file that cannot be read or parsed leads back to GetJsonData, whose
 * attempt counter ends the circle. The panel itself is driven by events, which are listened to
 * between OnEnabled and OnDisabled.
 */
#include "game/core/events/EventManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/promo/PromoFiles.h"
#include "game/monetisation/promo/panel/PromotedGame.h"
#include "game/monetisation/promo/panel/contentController.h"
#include "runtime/Log.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/network/Download.h"
#include "runtime/object/Component.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Json.h"

namespace View::PromoModule {
// Another way to fill the carousel, which also shows and hides its panel. It goes to sleep when it starts.
class PromoModule : public Component {
 public:
  static inline Ref<PromoModule> instance;
  // Shared by all instances, so closing the panel in one also stops the others from showing theirs
  // when a scene loads.
  static inline bool PromoModuleClosed = false;

  bool generatePromoInstance = false;  // it stays for the whole run
  std::string sceneToShowPromo;        // empty: all
  std::string urlToJsonData;
  Ref<SceneObject> promoModuleBlock;  // shown and hidden where there is no canvas
  FIELDS(PromoModule, Component, generatePromoInstance, sceneToShowPromo, urlToJsonData, promoModuleBlock)

  static void PromoItemPressed(const std::string& packageName);
  static void DisablePromoItemPressed(const std::string& packageName);
  void PromoModuleCloseButtonPressed();
  OPERATIONS(Component, PromoModuleCloseButtonPressed)

  Routine GetJsonData(bool forceRedownload);

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  void Show(bool shown);
  void DeactivatePromoModule();
  void OnNoAdsBought();
  void PromoCountChanged();
  void CheckCurrentScene(const std::string& scene);
  void ReadJsonDataFromfile();
  void ProcessJsonData(const std::string& json);
  static bool NeedsPicture(const PromotedGame& game);

  // Parsed once and then kept for the whole run, for all instances.
  static inline std::optional<PromoDocument> loadedData;
  Ref<Canvas> cachedCanvas;
  int serverConnectionAttempts = 0;
};

void PromoModule::OnCreated() {
  // Taken before the early returns, because Show needs it in every instance, not just in the one
  // that is kept.
  cachedCanvas = Get<Canvas>();
  if (!generatePromoInstance) return;
  // Only this component goes; the object it sits on stays.
  if (instance) return Destroy(Ref<Component>(this));
  instance = this;
  Scenes::Keep(object);
}

void PromoModule::OnEnabled() {
  EventManager::noAdsBought.Add(this, &PromoModule::OnNoAdsBought);
  EventManager::promoCountChanged.Add(this, &PromoModule::PromoCountChanged);
  if (generatePromoInstance) Scenes::loaded.Add(this, &PromoModule::CheckCurrentScene);
}

void PromoModule::OnDisabled() {
  EventManager::noAdsBought.Remove(this, &PromoModule::OnNoAdsBought);
  EventManager::promoCountChanged.Remove(this, &PromoModule::PromoCountChanged);
  Scenes::loaded.Remove(this, &PromoModule::CheckCurrentScene);
}

void PromoModule::OnStart() {
  DeactivatePromoModule();
  object.SetActive(false);
}

void PromoModule::Show(bool shown) {
  cachedCanvas ? cachedCanvas->SetEnabled(shown) : promoModuleBlock->SetActive(shown);
}

void PromoModule::DeactivatePromoModule() {
  PromoModuleClosed = true;
  Show(false);
}

// The event alone is not enough: the panel goes away when the store manager's status has turned
// false as well.
void PromoModule::OnNoAdsBought() {
  if (!IAPStoreManager::instance->Status_Ads_Purchase()) DeactivatePromoModule();
}

// The carousel's count alone decides here, and a missing carousel counts as an empty one.
void PromoModule::PromoCountChanged() {
  contentController::Instance&& contentController::Instance->CountImage() > 0 ? Show(true) : DeactivatePromoModule();
}

void PromoModule::CheckCurrentScene(const std::string& scene) {
  if (!PromoModuleClosed) Show(sceneToShowPromo.empty() || scene == sceneToShowPromo);
}

void PromoModule::PromoModuleCloseButtonPressed() {
  DeactivatePromoModule();
  GameMessages::PromoClosed();
}

void PromoModule::PromoItemPressed(const std::string& packageName) {
  PromotedGame::SetFlag(PromotedGame::OpenedKey(packageName), true);
}

// Takes back the opened mark, so the game can be shown again the next time a document is gone
// through.
void PromoModule::DisablePromoItemPressed(const std::string& packageName) {
  PromotedGame::SetFlag(PromotedGame::OpenedKey(packageName), false);
}

// It keeps no date, so the document is always due.
Routine PromoModule::GetJsonData(bool /*forceRedownload*/) {
  co_await Seconds(1);
  // The counter is not reset after a success, so downloads repeated because of a bad file use up
  // the same attempts as failed ones. When they run out, the panel is hidden.
  if (serverConnectionAttempts++ >= PromoFiles::mostAttempts) co_return DeactivatePromoModule();
  Download document(PromoFiles::FullAddress(urlToJsonData), PromoFiles::documentLimit);
  co_await document;
  if (document.Succeeded()) {
    // Keep also moves the due date that the other module goes by, so a download here puts off the
    // one there.
    PromoDocument::Keep(document.Bytes());
    co_return ReadJsonDataFromfile();
  }
  co_await Seconds(PromoFiles::retrySeconds);
  StartRoutine(GetJsonData(false));
}

void PromoModule::ReadJsonDataFromfile() {
  if (std::optional<std::string> json = PromoFiles::Read(PromoDocument::file)) return ProcessJsonData(*json);
  StartRoutine(GetJsonData(true));
}

void PromoModule::ProcessJsonData(const std::string& json) {
  try {
    // When parsing throws, nothing has been assigned, so loadedData stays empty and the next
    // document is parsed afresh. Once it is filled, later text is not parsed.
    if (!loadedData) loadedData = FromJson<PromoDocument>(json);
  } catch (const std::exception& error) {
    GameMessages::Warn(std::string("Cannot parse JSON string at promo ->") + error.what());
    StartRoutine(GetJsonData(true));
    return;
  }
  std::vector<PromotedGame> missing;
  std::ranges::copy_if(loadedData->fields, std::back_inserter(missing), NeedsPicture);
  StartRoutine(PromotedGame::DownloadAndShowPictures(std::move(missing)));
}

// It can show a stored picture while it tests, so each game should go through it once per pass.
// The saved keys are built from the package name, and games without one would share them, so they
// are left out.
bool PromoModule::NeedsPicture(const PromotedGame& game) {
  if (game.PackageName.empty()) {
    Log::Error("Empty package name");
    return false;
  }
  if (!game.IsNewVersion()) return !game.IsOpened() && !game.ShowCachedPicture();
  game.NoteNewVersion();
  return true;
}
}  // namespace View::PromoModule
