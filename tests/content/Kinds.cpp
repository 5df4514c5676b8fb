/*
 * Checks that the rarer kinds of fields are read rightly: flags, maps with enum keys, lists of
 * bools, lists of records of mixed classes, 64-bit numbers and optional values. The first test
 * goes from a template on disk through Copy to a Chest, the second from JSON text to Rates and
 * back. Templates name these types with their namespace, as in KindsOfFields.Chest.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "runtime/content/Content.h"
#include "runtime/storage/Json.h"
#include "tests/storage/TemporaryFolder.h"

namespace KindsOfFields {
// Each value is a bit of its own, so Plateau and Mountains together are 1 + 4 = 5 and can be told
// apart again.
FLAGS(Lands, None = 0, Plateau = 1, Hills = 2, Mountains = 4)

class Prize : public Asset {
  FIELDS(Prize, Asset)
};
class Coins : public Prize {
 public:
  int count = 0;
  FIELDS(Coins, Prize, count)
};

class Chest : public Component {
 public:
  Lands lands = Lands::None;
  std::map<Lands, Ref<Transform>> places;
  std::vector<bool> opened;
  std::vector<Ref<Prize>> prizes;
  FIELDS(Chest, Component, lands, places, opened, prizes)
};

// The names in RECORD_AS go with the members by their order: due is written as next-update and
// byName as rates.
struct Rates {
  int64_t due = 0;
  std::map<std::string, double> byName;
  std::optional<int> limit;
  RECORD_AS("next-update, rates, limit", due, byName, limit)
};

TEST(FieldKinds, AreReadFromContentAndCopied) {
  std::filesystem::path content = Content::Folder();
  TemporaryFolder folder;
  std::filesystem::create_directories(folder.path / "Prefabs");
  std::filesystem::create_symlink(content / "Layers.json", folder.path / "Layers.json");
  std::ofstream(folder.path / "Prefabs/Chest.json") << R"({ "name": "Chest", "children": [ { "name": "Lid" } ],
    "components": [ { "type": "KindsOfFields.Chest", "lands": ["Plateau", "Mountains"], "places": { "Hills": "#Lid" },
      "opened": [false, true], "prizes": [ { "type": "KindsOfFields.Prize" }, { "type": "KindsOfFields.Coins", "count": 7 } ] } ] })";
  Content::SetFolder(folder.path);
  Ref<SceneObject> copy = Copy(Content::LoadTemplate("Chest"));
  Ref<Chest> chest = copy->Get<Chest>();
  EXPECT_EQ(ToText(chest->lands), "Plateau, Mountains");
  EXPECT_EQ(chest->places.at(Lands::Hills), copy->transform.Find("Lid"));
  EXPECT_EQ(chest->opened, (std::vector{false, true}));
  EXPECT_EQ(dynamic_cast<Coins&>(*chest->prizes.at(1)).count, 7);
  Destroy(copy);
  Content::SetFolder(content);
}

TEST(FieldKinds, KeepFreeKeysOtherNamesAndAllBitsInJson) {
  // The number has 19 digits, more than a double can hold exactly, so a detour through floating
  // point would change it.
  std::string text = R"({"next-update":-8584999999999999999,"rates":{"EUR":0.9,"a b":2.0},"limit":null})";
  EXPECT_EQ(FromJson<Rates>(text).due, -8584999999999999999);
  EXPECT_EQ(ToJson(FromJson<Rates>(text)), text);
  // Zero is a value and differs from null, and members that the text leaves out are no fault.
  EXPECT_EQ(FromJson<Rates>(R"({"limit":0})").limit, 0);
}
}  // namespace KindsOfFields
