/*
 * Declares the shared catalogue of tank packs, used mainly through static calls. Which packs are
 * bought and which proposals were shown is kept in saved integers, so it outlasts a session, while
 * the callbacks of running purchases live in memory. Selling, granting and proposing are separate
 * groups of calls that meet in the bought mark.
 */
#pragma once
#include <map>

#include "game/core/util/Singleton.h"
#include "game/monetisation/tankpacks/TankPacksOnPlayerLostRestartObserver.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "runtime/object/Event.h"

enum class PurchaseType : int;

namespace Logic::IAP::TankPacks {

class IPack;
class SingleTankPack;
class TankPackData;

// The catalogue of tank packs: which are still for sale, and how one is bought and granted.
class TankPacksManager : public Singleton<TankPacksManager> {
 public:
  using Products = std::vector<Ref<IPack>>;
  using PackList = std::vector<Ref<TankPackData>>;
  using Action = std::function<void()>;

  // The store id follows this prefix in the saved key. Changing the text would make packs that
  // players have bought look unsold.
  static constexpr const char* PrefsKey = "TankPacksManagerPackBought-";
  // Begins with the same text as PrefsKey, so the part after it is what keeps the two kinds of
  // marks apart.
  static constexpr const char* PrefsKeyShown = "TankPacksManagerPackBought-already-shown-";
  static inline Event<std::string> IapCompleted;  // after any purchase, a failed one too

  PackList packs;
  Ref<SingleTankPack> extraProduct;
  std::vector<int> showPacksButtonOnLevels;
  FIELDS(TankPacksManager, Singleton, packs, extraProduct, showPacksButtonOnLevels)

  static const PackList& Packs() { return Instance().packs; }
  static PackList AvailablePacks();  // one that the store does not know is not for sale
  static Products AvailableProducts();
  static bool AnyProductAvailable() { return !AvailableProducts().empty(); }
  static Ref<TankPackData> GetPack(PurchaseType type);
  // Translates the store id into a purchase type first; null if no pack has that type.
  static Ref<TankPackData> GetPack(const std::string& purchaseId);
  static bool ContainsPack(const std::string& purchaseId) { return static_cast<bool>(GetPack(purchaseId)); }
  // Finds a price among the products now on sale; one that is bought or unavailable gives false
  // and -1.
  static bool TryGetPrice(PurchaseType purchase, float& price);
  static bool IsBought(const TankPackData& pack);
  // Saves the mark alone, without goods and without saving the game.
  static void SetBought(const TankPackData& pack);

  // Proposals; levels count from 1.
  static bool CanShowPacksButtonOnLevel(int level);
  static bool IsShown(const std::string& shownStateKey);
  static void SaveShown(const std::string& shownStateKey);
  // Empty once the key has been marked as shown, whatever the level.
  static Products GetAvailableToProposeInLevel(const std::string& shownStateKey, int level);
  static Products GetAvailableToProposeInLevelLost(const std::string& shownStateKey);

  static const auto& PacksWindowHandler() { return WindowHandler::TankPack; }
  static void InitializePackWindow(UI::UITankPack& window, const Products& packs, bool blockCloseButton);
  // Also marks shownStateKey as shown when the window opens.
  static void InitializePackWindow(UI::UITankPack& window, const Products& packs, const std::string& shownStateKey,
                                   bool blockCloseButton);
  static void ShowPacksWindow(const Products& packs);
  static void ShowAvailablePacksWindow() { ShowPacksWindow(AvailableProducts()); }

  // Callbacks are kept by store id, one pair for each; either function may be empty.
  static void TryBuy(const std::string& iapId, Action onSuccess, Action onFailed);
  static void TryBuy(const TankPackData& pack, Action onSuccess, Action onFailed);
  static void ReceivePack(const std::string& purchaseId, bool isAutoRestore);  // grants only once
  static void ReceivePack(const TankPackData& pack, bool isAutoRestore);
  // Throws on a null item.
  static void ReceiveReward(Ref<TankPackData> item, bool isAutoRestore);
  static void OnBought(const std::string& id);  // grants nothing

  // The observer registered its own address with global events, so it has to be taken off before
  // it dies with the manager.
  void OnDestroyed() override { lostRestartObserver.Dispose(); }

 protected:
  void Initialize() override;

 private:
  struct Callbacks {
    Action Success, Failed;
  };

  void Received(std::string iapId) { Answer(iapId, &Callbacks::Success); }
  void Failed(std::string iapId) { Answer(iapId, &Callbacks::Failed); }
  // The pointer to member picks which of the two stored functions is run, so success and failure
  // share one path.
  static void Answer(const std::string& iapId, Action Callbacks::*outcome);

  // Holds an entry from TryBuy until the store answers for its id.
  static inline std::map<std::string, Callbacks> callbacks;
  TankPacksOnPlayerLostRestartObserver lostRestartObserver;
};

}  // namespace Logic::IAP::TankPacks
