#pragma once
#include <map>

#include "game/core/events/Hashtable.h"
#include "game/core/util/Singleton.h"

enum class GameEventType : int;
enum class GameSide : int;
class PlayerWeaponController;
enum class CharacterBodyRegion : int;
enum class SkillType : int;
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Shield {
class ShieldBase;
}
namespace Logic::Weapon {
class WeaponGeneric;
}
namespace QuickTerrain2D {
class QuickTerrain;
}

// Tells everybody who listens what has happened, in two ways.
//
// Typed events are members. An exception of a listener reaches the raiser:
//   EventManager::levelCompleted.Add(this, &Offers::OnLevelCompleted);
//   EventManager::levelCompleted(index, isBonus);
//
// Numbered events carry entries by name. They need the manager that the first scene brings, and a listener's exception
// ends the raise there:
//   EventManager::AddListener(GameEventType::ON_TASK_PROGRESS, this, &Achievements::OnTaskProgress);
//   EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::HatShot}, {"value", 1}});
//   void Achievements::OnTaskProgress(const Hashtable& message) { Count(message.Get<int>("value")); }
class EventManager : public Singleton<EventManager> {
  FIELDS(EventManager, Singleton)

 public:
  // Callbacks that windows, buttons and slots take.
  using ClickAction = std::function<void()>;
  using BoolState = std::function<void(bool)>;
  using ValueChanged = std::function<void(int)>;
  using UIWindowObject = std::function<void(Ref<SceneObject>)>;
  using ShieldAction = std::function<void(Ref<Logic::Shield::ShieldBase>)>;
  using TowerSpecialWeaponState = std::function<void(int weaponIndex)>;

  struct TankPackProposedEventArgs {
    std::string Key, SubKey;
  };

  // A listener is an object and its operation, or a function. Added twice it is called twice; one removal takes both.
  template <class... Listener>
  static void AddListener(GameEventType type, Listener... listener) {
    if (instance) instance->ListenersOf(type).Add(listener...);
  }
  template <class... Listener>
  static void RemoveListener(GameEventType type, Listener... listener) {
    while (instance && instance->ListenersOf(type).Remove(listener...)) {
    }
  }
  static void TriggerEvent(GameEventType type, const Hashtable& message = {});

  // Raises gameEnded; slow motion ends with the game.
  static void EndGame(bool isWin);

  // The course of a level
  static inline Event<bool> gameEnded;  // whether it was won
  static inline Event<> continueLevel;
  static inline Event<> continueSingle;
  static inline Event<> winLevel;
  static inline Event<int, bool> levelCompleted;  // its index, whether it was a bonus level
  static inline Event<int> bonusLevelCompleted;   // its index
  static inline Event<> enemyKilled;
  static inline Event<int> bossShowEffect;  // the boss's type
  static inline Event<int> bossHideffect;
  static inline Event<> tutorialShow;
  static inline Event<> tutorialHide;
  static inline Event<> UIMainLevelWindowQueueStarts;
  static inline Event<> mpGameStarted;
  static inline Event<GameSide> mpGameOver;  // the winner

  // Coins of a level
  static inline Event<int> moneyPopup;
  static inline Event<int> MoneyEarnedByStarsChaned;
  static inline Event<int> MoneyEarnedByDoublingChanged;
  static inline Event<> endGameReceivedCoins;

  // The fight
  static inline Event<> projectileChanged;
  static inline Event<> projectileChangeAtGame;
  static inline Event<Ref<Logic::Projectile::BaseProjectile>> projectileReturnedToPool;
  static inline Event<Ref<Logic::Weapon::WeaponGeneric>, Ref<Logic::Projectile::BaseProjectile>, bool>
      PlayerShot;  // is it an additional one
  static inline Event<Ref<PlayerWeaponController>> PlayerWeaponDestroyed;
  static inline Event<Vector2> windForceChange;
  static inline Event<Ref<SceneObject>> obstacleSpawned;
  static inline Event<Ref<SceneObject>> obstacleDestroyed;
  static inline Event<SkillType> skillActivated;
  static inline Event<int> lightningKilledCharacter;  // how many at once
  static inline Event<GameSide, float> multiplayerDamage;
  static inline Event<GameSide> multiplayerPlayerKilled;

  // The player's tower; its special weapons go by the index of their slot
  static inline Event<> towerDestroy;
  static inline Event<> towerPartReset;
  static inline Event<> towerPartWithLampDestroy;
  static inline Event<> towerPartWithSpotlightDestroy;
  static inline Event<float> RepairTowerPart;  // the share to heal
  static inline Event<int> RepairDestroyedTowerPart;
  static inline Event<Ref<Logic::Shield::ShieldBase>> shieldEnabled;
  static inline Event<Ref<Logic::Shield::ShieldBase>> shieldDisabled;
  static inline Event<int> activateTowerSpecial;
  static inline Event<int> deactivateTowerSpecial;
  static inline Event<int> destroyTowerSpecial;
  static inline Event<int> repairedTowerSpecial;

  // Time, light and scenes
  static inline Event<> slowMotionStarted;
  static inline Event<> slowMotionEnded;
  static inline Event<> slowMotionPaused;
  static inline Event<> slowMotionUnpaused;
  static inline Event<> disableSlowmoAtSceneChange;
  static inline Event<> resumeGame;
  static inline Event<> sceneLoad;
  static inline Event<> darkModeStateChange;
  static inline Event<> openUI;
  static inline Event<> closeUI;
  static inline Event<std::string> buttonClickName;
  static inline Event<> mapSeasonLoadStart;
  static inline Event<> mapSeasonLoaded;
  static inline Event<Ref<QuickTerrain2D::QuickTerrain>> TankModeLangscapeGenerated;

  // Money, offers and rewards; products go by their id in the store
  static inline Event<> moneyValueChanged;
  static inline Event<> notEnoughMoney;
  static inline Event<> noAdsBought;
  static inline Event<> starterPackStateChanged;
  static inline Event<std::string> iapPurchaseCompleted;
  static inline Event<std::string> iapPurchaseFailed;
  static inline Event<std::string, bool> IapProductReceived;  // did it come without a click of the player
  static inline Event<const TankPackProposedEventArgs&> TankPackProposed;
  static inline Event<> wheelFortuneSpin;
  static inline Event<> wheelFortuneTimerStart;
  static inline Event<> promoCountChanged;
  static inline Event<> achievementRewardRecieved;
  static inline Event<> playerTasksTakeReward;
  static inline Event<> rateGame;
  static inline Event<> enterInMiltiplayer;
  static inline Event<bool, CharacterBodyRegion> TankModePreviewAllClothes;  // were they just put on
  static inline Event<CharacterBodyRegion, int> TankModePreviewClothItem;

  // Sign-in, saved games and settings
  static inline Event<> pGamesConnectionStarted;
  static inline Event<> pGamesAuthenticated;
  static inline Event<> pGamesConnectionCompleted;
  static inline Event<> pGamesAutoConnectionCompleted;
  static inline Event<> pGamesLoadgameActionsFinished;
  static inline Event<> savegameClicked;
  static inline Event<> savegameSelected;
  static inline Event<> savegameLoaded;
  static inline Event<> notificationChanged;
  static inline Event<bool> soundStateChanged;  // is it muted
  static inline Event<> languageChange;
  static inline Event<> facebookLogin;
  static inline Event<> facebookLogout;

 private:
  Event<const Hashtable&>& ListenersOf(GameEventType type) { return listeners[type]; }
  std::map<GameEventType, Event<const Hashtable&>> listeners;
};
