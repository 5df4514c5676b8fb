#pragma once
#include "game/abilities/boosters/BoostersActivator.h"
#include "game/abilities/boosters/catalogue/BoostersContainer.h"
#include "game/abilities/boosters/catalogue/BoostersStore.h"
#include "game/core/util/Singleton.h"

namespace Logic::Boosters {

// Keeps the catalogue of boosters and the player's stock, and offers them at the start of a level.
class BoostersManager : public Singleton<BoostersManager> {
 public:
  static constexpr const char* BOOSTERS_STORE_ID = "bmgr";

  std::string boostersContainerPath;
  FIELDS(BoostersManager, Singleton, boostersContainerPath)

  Ref<BoostersContainer> Boosters();  // none when its path leads nowhere
  Ref<Implementations::ABooster> TemplateOf(BoosterId id);
  BoostersStore& Store() { return *store; }
  BoostersActivator& Activator() { return *activator; }

  // What it gives is true while the window is open. Without ids it offers what the catalogue has for such a level.
  std::function<bool()> ShowSelectionWindow(LevelType type, bool activateBoostersOnApply, std::function<void()> onApply,
                                            std::function<void()> onCancel,
                                            std::optional<std::vector<BoosterId>> availableBoosters = {});

  // Too little is announced, so that the purse can show it.
  static bool CanAfford(::Model::CurrencyType currency, int price);

 protected:
  void Initialize() override;

 private:
  std::vector<BoosterId> OfferedOn(LevelType type);
  void DropCatalogue(const std::string& /*scene*/) { boostersContainer = nullptr; }

  Ref<BoostersContainer> boostersContainer;
  std::optional<BoostersStore> store;
  std::optional<BoostersActivator> activator;
};

}  // namespace Logic::Boosters
