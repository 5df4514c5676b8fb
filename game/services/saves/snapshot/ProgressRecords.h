/*
 * Holds plain copies of the player's progress, filled by the game through SetData and gathered in
 * SavegameData. Records with a RECORD line can be turned into JSON and back, and the fields named
 * there are the ones that travel. Three of them have constructors, defined beside SavegameData's
 * code, which size lists by asking the managers, so those managers should exist before a record is
 * built. No setter checks its values or the length of its lists.
 */
#pragma once
#include <optional>
#include <tuple>
#include <vector>

#include "game/meta/progression/PlayerTasksManager.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "game/meta/progression/secret/SlotsContainer.h"
#include "game/modes/endless/access/EndlessGeneratorData.h"
#include "game/tutorials/legacy/TutorialSaveContainer.h"

// What a snapshot holds of settings, levels, tutorials, tasks and rewards.
namespace Model {
using Numbers = std::vector<int>;

struct MainSavedData {
  int playerMoney = 0, playerAiming = 0, playerNotifications = 0, playerControlHand = 0, playerDoubling = 0,
      lastOpenedLevel = 0, noAdsBuyState = 0, numberSpinWheelFortune = 0, facebookLoginReward = 0;
  Numbers bonusIAPs, bonusIAPsShowed;
  int playerControlInversion = 0, firstPrizeTaken = 0;
  // A new field has to be added here as well as to the struct, or its value is lost between
  // writing and reading the text.
  RECORD(playerMoney, playerAiming, playerNotifications, playerControlHand, playerDoubling, lastOpenedLevel,
         noAdsBuyState, numberSpinWheelFortune, facebookLoginReward, bonusIAPs, bonusIAPsShowed, playerControlInversion,
         firstPrizeTaken)

  MainSavedData();
  // Leaves noAdsBuyState, the two bonus lists and firstPrizeTaken as they are. SetNoAds,
  // SetBonusIAPs and SetFirstPrize fill those, so a complete record takes all four calls.
  void SetData(int money, int aiming, int notifications, int hand, int doubling, int last, int numberSpin,
               int FBLoginReward, int inversion) {
    // Values pair up by position: the seventh name on the left, numberSpinWheelFortune, gets the
    // seventh on the right, numberSpin. All are int, so a swap on one side alone would still
    // compile and store values in the wrong fields.
    std::tie(playerMoney, playerAiming, playerNotifications, playerControlHand, playerDoubling, lastOpenedLevel,
             numberSpinWheelFortune, facebookLoginReward, playerControlInversion) =
        std::tie(money, aiming, notifications, hand, doubling, last, numberSpin, FBLoginReward, inversion);
  }
  void SetNoAds(int state) { noAdsBuyState = state; }
  void SetBonusIAPs(const Numbers& received, const Numbers& showed) {
    bonusIAPs = received;
    bonusIAPsShowed = showed;
  }
  void SetFirstPrize(int state) { firstPrizeTaken = state; }
};

struct LevelSavedData {
  int lastOpenedLevel = 0;
  // levelProgress starts with a zero for each level that DataManager allows, while
  // bonusLevelProgress starts empty until SetData or a text fills it.
  Numbers levelProgress, bonusLevelProgress;
  RECORD(lastOpenedLevel, levelProgress, bonusLevelProgress)

  LevelSavedData();
  void SetData(int last, const Numbers& progress, const Numbers& bonus) {
    lastOpenedLevel = last;
    levelProgress = progress;
    bonusLevelProgress = bonus;
  }
};

struct AchievementSavedData {
  // These lists run in parallel, one entry per achievement in each. The constructor gives them the
  // same length; after SetData it is up to the caller that they still match.
  Numbers isAchieved, isRecieved, isDoubled, achievementProgress, isSended;

  AchievementSavedData();
  void SetData(const Numbers& achieved, const Numbers& recieved, const Numbers& doubled, const Numbers& progress,
               const Numbers& sended) {
    isAchieved = achieved;
    isRecieved = recieved;
    isDoubled = doubled;
    achievementProgress = progress;
    isSended = sended;
  }
};

struct TutorialSavedData {
  int aimingTutorial = 0, skillTutorial = 0, catapultTutorial = 0, projectleTutorial = 0, defenceTutorial = 0,
      clothesTutrial = 0, mapTutorial = 0, menuTutorial = 0, multiplayerTutorial = 0, shieldTutorial = 0,
      projectileSlot_1_Tutorial = 0, projectileSlot_2_Tutorial = 0, multiplayer_selectunits = 0,
      multiplayer_useunits = 0, multiplayer_start = 0, multiplayer_play = 0, multiplayer_emotetab = 0,
      secretlevel_playbutton = 0, mainEvent_Menu = 0;
  TutorialSaveContainer saveContainer;
  RECORD(aimingTutorial, skillTutorial, catapultTutorial, projectleTutorial, defenceTutorial, clothesTutrial,
         mapTutorial, menuTutorial, multiplayerTutorial, shieldTutorial, projectileSlot_1_Tutorial,
         projectileSlot_2_Tutorial, multiplayer_selectunits, multiplayer_useunits, multiplayer_start, multiplayer_play,
         multiplayer_emotetab, secretlevel_playbutton, mainEvent_Menu, saveContainer)

  void SetData(int aim, int skill, int cat, int proj, int def, int clo, int map, int menu, int multiplayer, int shield,
               int projSlot_1, int projSlot_2, int mp_selectunits, int mp_useunits, int mp_start, int mp_play,
               int mp_emotetab, const TutorialSaveContainer& container, int secretButton, int mainEvent) {
    // The container comes before secretButton and mainEvent, as in the parameters, although the
    // struct and its RECORD put saveContainer last. Both ties must keep the same order, since the
    // ints among them can be swapped without an error.
    std::tie(aimingTutorial, skillTutorial, catapultTutorial, projectleTutorial, defenceTutorial, clothesTutrial,
             mapTutorial, menuTutorial, multiplayerTutorial, shieldTutorial, projectileSlot_1_Tutorial,
             projectileSlot_2_Tutorial, multiplayer_selectunits, multiplayer_useunits, multiplayer_start,
             multiplayer_play, multiplayer_emotetab, saveContainer, secretlevel_playbutton, mainEvent_Menu) =
        std::tie(aim, skill, cat, proj, def, clo, map, menu, multiplayer, shield, projSlot_1, projSlot_2,
                 mp_selectunits, mp_useunits, mp_start, mp_play, mp_emotetab, container, secretButton, mainEvent);
  }
};

struct MultiplayerSavedData {
  std::vector<std::string> EmotionsName;
  int TotalGames = 0, TotalWonGames = 0;

  // Does not touch EmotionsName, which has to be filled directly.
  void SetData(int totalGames, int wonGames) {
    TotalGames = totalGames;
    TotalWonGames = wonGames;
  }
};

struct DailyRewardSavedData {
  int generationSeed = 0, generationLevel = 0, currentDate = 0;
  // Starts empty, as no manager is asked for a count here, and then has the length that SetData
  // receives.
  Numbers rewardStates;

  void SetData(int seed, int level, int date, const Numbers& states) {
    generationSeed = seed;
    generationLevel = level;
    currentDate = date;
    rewardStates = states;
  }
};

struct AdditionalSavedData {
  int newNotificationPermissionGranted = 0;
  RECORD(newNotificationPermissionGranted)

  void SetData(int granted) { newNotificationPermissionGranted = granted; }
};

struct PlayerTasksSavedData {
  std::vector<PlayerTasksContainer> playerTasksPoll;

  void SetData(const std::vector<PlayerTasksContainer>& tasks) { playerTasksPoll = tasks; }
};

struct SecretLevelSavedData {
  // Stays without a value until SetData passes a container, so that "nothing stored" can be told
  // from a container with default contents.
  std::optional<SlotsContainer> slotsContainer;

  void SetData(const std::optional<SlotsContainer>& container) { slotsContainer = container; }
};

struct ComicsSavedData {
  std::optional<ComicsSaveContainer> saveContainer;

  void SetData(const std::optional<ComicsSaveContainer>& container) { saveContainer = container; }
};

struct NewEndlessModeSavedData {
  int ticketCount = 0;
  std::string resetDate;
  int waveIndex = 0;
  std::string ticketUseDate;
  std::optional<EndlessGeneratorData> generatorData;

  // The parameters do not follow the order of the fields: wave comes second here, but third in the
  // struct. The two dates are both strings, so passing them in the wrong order compiles.
  void SetData(int count, int wave, const std::string& reset, const std::string& ticketDate,
               const std::optional<EndlessGeneratorData>& data) {
    ticketCount = count;
    waveIndex = wave;
    resetDate = reset;
    ticketUseDate = ticketDate;
    generatorData = data;
  }
};

}  // namespace Model
