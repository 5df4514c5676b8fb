#pragma once
#include "game/modes/endless/logic/SingleLevelLogic.h"

class EndlessModeContinuerSettings;
class EndlessModeScenario;

namespace Logic::Global {

// The castle's endless mode as it is played: waves drawn from a scenario, counted on from where the day's last run
// ended, and an offer to go on when the player falls.
class EndlessModeController : public SingleLevelLogic {
 public:
  using Action = std::function<void()>;
  // Shows or decides an offer, and calls exactly one of the two.
  using GameContinuationProposition =
      std::function<void(Ref<EndlessModeContinuerSettings>, Action onApply, Action onDiscard)>;

  // What listeners say about a death: whether play may go on, and who is to ask.
  class GameContinuationPropositionEventArgs {
   public:
    bool CanPropose = false;

    void AddProposition(int priority, GameContinuationProposition proposition, std::string propositionTag);
    bool HasPropositionWithTag(const std::string& propositionTag) const;
    GameContinuationProposition Proposition() const;  // the first of the highest priority; may be none
    void Clear() { propositions.clear(); }

   private:
    struct Pair {
      int priority;
      GameContinuationProposition proposition;
      std::string tag;
    };
    std::vector<Pair> propositions;
  };

  Ref<EndlessModeScenario> scenarioToUse;
  Ref<EndlessModeContinuerSettings> continueSettings;
  FIELDS(EndlessModeController, SingleLevelLogic, scenarioToUse, continueSettings)

  Event<GameContinuationPropositionEventArgs&> GameContinuationValidation;

  Ref<EndlessModeContinuerSettings> ContinuationSettings() const { return continueSettings; }
  void PlayerKilled() override;
  bool TryContinueGame() override { return true; }
  OPERATIONS(SingleLevelLogic, PlayerKilled)

  void OnCreated() override;

 protected:
  void LoadLevelData() override;
  void EnemyKilled(const Hashtable& args) override;
  void CheckAllowedModuleCount() override {}
  void CheckMaxOnScreenCount() override {}
  Ref<EnemyWeaponController> InstantiateNotGroundEnemyToReplace() override;
  void CheckWaveEnding() override;
  Routine SpawnBossAndGenerateNextModuleEnemies() override;
  void EnableNextModule() override { StartRoutine(GenerateNextWave()); }
  void LevelCompletelyFinished(bool isWin) override;
  void BaseContinueGame() override;

 private:
  static constexpr float EnemySpawnDelay = 0.05f;

  static int GetMaxLevel();
  static int RecheckUpgrade(const WeaponData& data, int upgrade);
  Routine ClearDebris();
  Routine GenerateWaveEnemies();
  Routine GenerateNextWave();
  bool CanProposeContinueGame();
  void ProposeContinueGame(Ref<EndlessModeContinuerSettings> settings, Action onApply, Action onDiscard);

  int continuationUsedCount = 0;  // of the plain offer
  GameContinuationPropositionEventArgs sharedArgs;
  bool bossSpawned = false;  // the end of this wave has been dealt with
  bool hasBoss = false;
  bool leaderboardSent = false;
  bool playerKiled = false;
};

}  // namespace Logic::Global
