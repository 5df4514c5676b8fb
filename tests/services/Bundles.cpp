/*
 * Checks how asset bundles are downloaded, verified, cached, retried and asked for their content.
 * Each test fills in record, and Launch starts a manager that knows this one bundle. Publish makes
 * the archive, hands it to the local server and writes its digest into the content folder, so the
 * two agree until a test changes one of them. Play then moves time on, and the tests read the
 * manager's answers and the server's count of requests.
 */
#include <zip.h>

#include "game/data/inventory/PlayerTowerManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/ui/level/views/SpriteBundleBackgroundLoader.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/storage/SaveFile.h"
#include "tests/modes/garage/TankProgress.h"
#include "tests/services/LocalServer.h"
#include "tests/services/ServicesTest.h"

namespace BundleTests {
using enum AssetBundleType;

// A content folder of its own holds the digest text of one bundle, and a server the bundle.
class Bundles : public ServicesTest {
 protected:
  // SetFolder must come before Publish, which writes the digest text below Content::Folder() and
  // would otherwise write into the shipped content.
  void SetUp() override {
    ServicesTest::SetUp();
    Content::SetFolder(folder.path / "content");
    record.bundleName = "test";
    record.bundleType = AUTUMN;
    record.remoteSettingsDefault = server.Address();
    Publish(180);
  }
  // The content folder is static and outlasts the test, so the next one would start with a folder
  // that isn't the shipped one.
  void TearDown() override {
    ServicesTest::TearDown();
    Content::SetFolder(shipped);
  }

  // The episodes reach from level 91 to lastLevel: with 180, level 95 is in the bundle and 181 is
  // not. The last entry's name climbs out of the folder it is unpacked to, and a test checks that
  // no such file appears there.
  void Publish(int lastLevel) {
    const std::map<std::string, std::string> files = {
        {"Episodes.json", R"({"type":"AssetBundleEpisodeData","minIncludedLevel":91,"maxIncludedLevel":)" +
                              std::to_string(lastLevel) + "}"},
        {"Weapons.json",
         R"({"type":"Model.AssenBundles.AssetBundlePlayerWeaponData","weaponsWithinList":[["Gun",3]]})"},
        {"Asset bundle view.json", R"({"type":"AssetBundleViewData","backgroundName":"Units/Cannon"})"},
        {"Units/Cannon.svg", *SaveFile::Read(shipped / "Sprites/Units/Cannon.svg")},
        {"../../Escaped.json", "{}"}};
    std::filesystem::path file = folder.path / "made.zip";
    zip_t* zip = zip_open(file.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    // libzip doesn't copy these bytes and reads them only in zip_close, so files has to live until
    // then.
    for (const auto& [name, bytes] : files)
      zip_file_add(zip, name.c_str(), zip_source_buffer(zip, bytes.data(), bytes.size(), 0), 0);
    zip_close(zip);
    archive = *SaveFile::Read(file);
    server.Answer(archive);
    // Five line breaks put the digest on the sixth line. The same words on the first line count as
    // no digest, as a test below shows.
    WriteDigestText("\n\n\n\n\nDigest: " + Md5(archive));
  }
  void WriteDigestText(const std::string& text) {
    SaveFile::Write(Content::Folder() / "AssetBundle/Android/test_0.txt", text);
  }
  // The record goes into the list that fits its type, so it must be complete before this call.
  AssetBundleManager& Launch() {
    Restart();
    auto& manager = Add<AssetBundleManager>();
    (record.bundleType == PLAYER ? manager.playerBundles : manager.gameBundles).push_back(record);
    return manager;
  }

  const std::filesystem::path shipped = Content::Folder();
  LocalServer server;
  AssetBundleData record;
  std::string archive;
};

TEST_F(Bundles, AreDownloadedOnceAndAnswerFromThenOn) {
  AssetBundleManager& manager = Launch();
  Play(0.9f);
  EXPECT_TRUE(manager.LockedFromPlayerBundles());
  EXPECT_FALSE(manager.IsLevelLoaded(95));
  Play(0.3f);
  EXPECT_TRUE(manager.IsLevelLoaded(95));
  EXPECT_FALSE(manager.IsLevelLoaded(181));
  EXPECT_TRUE(manager.IsTargetBundleLoaded(GameSeason::Autumn));
  EXPECT_GT(manager.GetAllSpritesFromTexture(AUTUMN, "Units/Cannon@2")[0]->Size().x, 0);
  EXPECT_FALSE(std::filesystem::exists(folder.path / "Escaped.json"));

  Launch();
  Play(1.2f);
  EXPECT_TRUE(AssetBundleManager::instance->IsLevelLoaded(95));
  // The second launch found the bundle on disk, so the count stays at the one request of the
  // first.
  EXPECT_EQ(server.requests, 1);
}

TEST_F(Bundles, LendTheirBackgroundToALoaderWhoseOwnIsMissing) {
  AssetBundleManager& manager = Launch();
  auto& loader = Add<View::Background::SpriteBundleBackgroundLoader>();
  loader.backImage = loader.object.Add<SpriteRenderer>();
  // No bundle of type WINTER is known here, so the loader has to turn to its fallback.
  loader.bundleType = WINTER;
  loader.fallbackType = AUTUMN;
  loader.ForceLoad();
  EXPECT_FALSE(loader.backImage->sprite);
  Play(1.2f);
  loader.ForceLoad();
  EXPECT_TRUE(loader.backImage->sprite);
  EXPECT_EQ(loader.backImage->sprite, manager.GetLevelBackground(AUTUMN));
}

TEST_F(Bundles, ThatAreCutOffOrAlteredAreTriedAgainLater) {
  // AUTUMN is tried again after 30 seconds, PLAYER after 7.5. The counts are read shortly before
  // the next try: at 30.5 and 60.5 seconds for the first, at 8 and 15.5 for the second. One more
  // second then brings the sound archive.
  for (auto [type, retry] : {std::pair{AUTUMN, 30.0f}, {PLAYER, 7.5f}}) {
    record.bundleType = type;
    // Both rounds use the same bundle name, so a cache left by the first would spare the second
    // its download.
    std::filesystem::remove_all(folder.path / "BundleCache");
    server.requests = 0;
    server.Answer(archive, 200, 10);
    AssetBundleManager& manager = Launch();
    Play(0.5f + retry);
    EXPECT_EQ(server.requests, 1);
    // One added space is enough to give the archive another digest than the published one.
    server.Answer(archive + " ");
    Play(retry);
    EXPECT_EQ(server.requests, 2);
    EXPECT_FALSE(manager.IsBundleLoaded(type));
    EXPECT_FALSE(std::filesystem::exists(folder.path / "BundleCache"));
    server.Answer(archive);
    Play(1);
    EXPECT_TRUE(manager.IsBundleLoaded(type));
  }
  // The bundle lists Gun with 3, and this is an exclusive bound: 2 is loaded, 3 is not.
  EXPECT_TRUE(AssetBundleManager::instance->IsWeaponLoaded("Gun", 2));
  EXPECT_FALSE(AssetBundleManager::instance->IsWeaponLoaded("Gun", 3));
}

TEST_F(Bundles, ServeInTheirOldVersionUntilTheNewOneHasArrived) {
  Launch();
  Play(2);
  Publish(200);
  AssetBundleManager& manager = Launch();
  Play(1.2f);
  EXPECT_TRUE(manager.IsLevelLoaded(180));
  // While the old archive serves, its levels up to 180 answer, yet the bundle as a whole doesn't
  // count as loaded until the new one is there.
  EXPECT_FALSE(manager.IsLevelLoaded(200) || manager.IsTargetBundleLoaded(AUTUMN));
  Play(1);
  EXPECT_TRUE(manager.IsLevelLoaded(200) && manager.IsTargetBundleLoaded(AUTUMN));
}

TEST_F(Bundles, WaitForTheirLevel) {
  record.requiredCompany = IslandCompany::Tank;
  record.requiredLevel = 2;
  AssetBundleManager& manager = Launch();
  TankProgress tank;
  Play(3);
  EXPECT_EQ(server.requests, 0);
  tank.Win(3);
  // The manager is told to look again after the win, and the bundle is there within 0.2 seconds.
  manager.CheckBundleRequirements();
  Play(0.2f);
  EXPECT_TRUE(manager.IsBundleLoaded(AUTUMN));
}

TEST_F(Bundles, WithoutAProperDigestTextHoldNothingUp) {
  ExpectError("names no digest");
  WriteDigestText("Digest: " + Md5(archive));
  AssetBundleManager& manager = Launch();
  Play(1.2f);
  EXPECT_FALSE(manager.LockedFromPlayerBundles());
  EXPECT_EQ(server.requests, 0);
}

TEST_F(Bundles, ThatComeWithTheGameLoadWithoutNetwork) {
  // Launch is not used, so the manager has the bundles of its own template and not the record.
  Content::SetFolder(shipped);
  Copy(Content::LoadTemplate("Managers/Services/AssetBundleManager"));
  Play(2);
  AssetBundleManager& manager = *AssetBundleManager::instance;
  EXPECT_TRUE(manager.IsPlayerBundleLoaded() && manager.IsBundleLoaded(TANKMODE_PLAYER));
  EXPECT_FALSE(manager.IsTowerLoaded("None", 0) || manager.IsTankModuleLoaded(-1, 0));
}

TEST_F(Bundles, ThatThePlayerNeedsHoldTheStartOnlyUntilTheyFail) {
  Content::SetFolder(shipped);
  record.bundleName = "player";
  record.bundleVersion = 1;
  record.bundleType = PLAYER;
  server.Answer("", 404);
  AssetBundleManager& manager = Launch();
  Copy(Content::LoadTemplate("Managers/GameData"));
  Play(0.5f);
  TowerData& owned = *Logic::Global::PlayerTowerManager::instance->playersTowers[0];
  // A tower the player owns now depends on the PLAYER bundle, which the server answers with 404.
  // The start is still held at 1.1 seconds and free at 1.6, though the bundle never came.
  owned.isLoadedInBundle = true;
  owned.BundleType = PLAYER;
  Play(0.6f);
  EXPECT_TRUE(manager.LockedFromPlayerBundles());
  Play(0.5f);
  EXPECT_FALSE(manager.LockedFromPlayerBundles() || manager.IsPlayerBundleLoaded());
}

TEST_F(Bundles, LargerThanTheLimitAreRefused) {
  // The limit is one byte less than the archive. A refused download leaves no bytes at all, not
  // the part that did fit.
  Download download(server.Address(), archive.size() - 1);
  Download::FinishAll();
  EXPECT_FALSE(download.Succeeded());
  EXPECT_EQ(download.Bytes(), "");
}
}  // namespace BundleTests
