/*
 * Checks how content tells its mistakes and how it resolves names and references. One test runs
 * CheckAll over the real folder and expects silence. The others use a fixture that points Content
 * at a temporary folder, write small files there and compare the messages or the objects that come
 * out. Content keeps what it has read, so a test that writes the same file again calls SetFolder
 * before it loads the next text.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/sound/SoundName.h"
#include "runtime/Log.h"
#include "runtime/animation/AnimationController.h"
#include "runtime/content/Content.h"
#include "runtime/content/NameCheck.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

// Gives CheckNames a list of sounds and a clip written in place to look into.
struct NoisyCart : Component {
  std::vector<SoundName> sounds;
  Ref<AnimationClip> honk;
  FIELDS(NoisyCart, Component, sounds, honk)
};

// Its only field has the same name as the member with which a template picks the class of a
// component.
struct TypedCart : Component {
  std::string type;
  FIELDS(TypedCart, Component, type)
};

namespace {
// The faults are joined into one text, so a failure shows all of them at once.
TEST(ContentFolder, HoldsNoFault) {
  std::string faults;
  for (const std::string& fault : Content::CheckAll()) faults += fault + "\n";
  EXPECT_EQ(faults, "");
}

// Swaps the content folder for a temporary one during each test. Layers, sorting layers, sprites
// and fonts are linked from the real folder, so names like 'Ground' or 'Towers/StoneBlocks/Whole1'
// can still be found and suggested. Templates and other records are not linked: a test sees just
// those that it writes.
class ContentFaults : public testing::Test {
 protected:
  ContentFaults() : content(Content::Folder()) {
    for (const char* part : {"Layers.json", "SortingLayers.json", "Sprites", "Fonts"})
      std::filesystem::create_symlink(content / part, folder.path / part);
    Content::SetFolder(folder.path);
  }
  // The body of a destructor runs before the members are destroyed, so Content is back on the real
  // folder before the temporary one goes.
  ~ContentFaults() override { Content::SetFolder(content); }
  // Takes a path relative to the temporary folder, makes the folders on the way and replaces a
  // file that is already there. The stream is a temporary object, so the file is closed and
  // complete when Write returns.
  void Write(const std::string& path, const std::string& text) {
    std::filesystem::create_directories((folder.path / path).parent_path());
    std::ofstream(folder.path / path) << text;
  }
  // The real folder, remembered before the constructor calls SetFolder, since afterwards
  // Content::Folder() would no longer give it.
  std::filesystem::path content;
  TemporaryFolder folder;
};

TEST_F(ContentFaults, NameFilePlaceAndTheNearestRightSpelling) {
  // Gives 'Wheels/Bigg' a near name to suggest, and the case with 'without' a template to extend.
  Write("Prefabs/Wheels/Big.json", R"({ "name": "Wheel" })");
  struct Case {
    std::string text, message;
  };
  for (
      const auto& [text, message] : std::vector<Case>{
          {R"({ "name": "Cart", "layr": "UI" })", "Cart: unknown member 'layr'; did you mean 'layer'?"},
          {R"({ "name": "Cart", "layer": "Graund" })", "Cart.layer: no layer 'Graund'; did you mean 'Ground'?"},
          {R"({ "name": "Cart", "components": [ { "type": "Bodi" } ] })",
           "Cart: no component 'Bodi', or its class has no FIELDS; did you mean 'Body'?"},
          {R"({ "name": "Cart", "components": [ { "type": "Body", "mas": 1 } ] })",
           "Cart.Body: no field 'mas'; did you mean 'mass'?"},
          {R"({ "name": "Cart", "components": [ { "type": "Body", "mass": "heavy" } ] })",
           "Cart.Body.mass: expected a number"},
          {R"({ "name": "Cart", "components": [ { "type": "Body", "kind": "Statik" } ] })",
           "Cart.Body.kind: no BodyKind 'Statik'; did you mean 'Static'?"},
          {R"({ "name": "Cart", "components": [ { "type": "Body", "enabled": 1 } ] })",
           "Cart.Body.enabled: expected true or false"},
          {R"({ "name": "Cart", "components": [ "Body" ] })",
           "Cart.components: each is written in braces and names its 'type', or which one it 'changes'"},
          {R"({ "name": "Cart", "components": { "type": "Body" } })", "Cart.components: expected a list in brackets"},
          {R"({ "name": "Cart", "components": [ { "type": "SpriteRenderer", "sprite": "Towers/StoneBlock/Whole1" } ] })",
           "Cart.SpriteRenderer.sprite: there is no Sprite 'Towers/StoneBlock/Whole1'; did you mean "
           "'Towers/StoneBlocks/Whole1'?"},
          {R"({ "name": "Cart", "components": [ { "type": "SpriteRenderer", "color": "#12345g" } ] })",
           "Cart.SpriteRenderer.color: a colour reads '#rrggbb' or '#rrggbbaa'"},
          {R"({ "name": "Cart", "components": [ { "type": "WheelJoint", "connectedBody": "#Cert" } ] })",
           "Cart.WheelJoint.connectedBody: no object 'Cert' in this file; did you mean 'Cart'?"},
          {R"({ "name": "Cart", "components": [ { "type": "SpriteRenderer", "sprite": "Units/Catapult/Arn" } ] })",
           "Cart.SpriteRenderer.sprite: "},
          {R"({ "name": "Cart", "children": [ { "extends": "Cart" } ] })", "Cart: 'Cart' needs itself"},
          {R"({ "name": "Cart", "children": [ { "extends": "Wheels/Bigg" } ] })",
           "Cart: there is no template 'Wheels/Bigg'; did you mean 'Wheels/Big'?"},
          {R"({ "extends": "Wheels/Big", "name": "Cart", "without": ["Bodi"] })",
           "Cart: there is no 'Bodi' to leave out"},
          {R"({ "name": 5 })", "name: expected a text"},
          {R"({ "name": "Cart", "tag": ["Player"] })", "Cart.tag: expected a text"},
          {R"({ "name": "Cart", "active": "no" })", "Cart.active: expected true or false"},
          {R"({ "name": "Cart", "rotation": "left" })", "Cart.rotation: expected 3 numbers in brackets"},
          {R"({ "name": "Cart", "position": [1, "up"] })", "Cart.position: expected numbers"},
          {R"([])", "expected an object in braces"},
          {R"({ "name": "Cart", })", "[json.exception.parse_error.101] parse error at line 1, column 19"},
      }) {
    Content::SetFolder(folder.path);  // forgets what was read
    Write("Prefabs/Cart.json", text);
    // Stays as it is if Find throws nothing, so the failure then reads 'gives nothing'.
    std::string found = "nothing";
    try {
      Content::Find(SceneObject::StaticType(), "Cart");
    } catch (const std::exception& error) {
      found = error.what();
    }
    // 'Prefabs/Cart.json: ' has 19 characters. What was found is cut to the length of what is
    // expected, so a case may give only the beginning of its message, as the one for
    // 'Units/Catapult/Arn' does, which ends after the place.
    EXPECT_EQ(found.substr(0, message.size() + 19), "Prefabs/Cart.json: " + message) << text << " gives " << found;
  }
}

TEST_F(ContentFaults, AreToldOnceAndBeginWithTheFileThatHoldsThem) {
  Write("Prefabs/Wheel.json", R"({ "name": "Wheel", "tga": "Ground" })");
  Write("Prefabs/Cart.json", R"({ "name": "Cart", "children": [ { "extends": "Wheel" } ] })");
  Write("Prefabs/BigCart.json", R"({ "extends": "Cart" })");
  // Cart fails through its child and BigCart through the template it extends, yet there is one
  // entry for all three files: the fault with its own file first, then one line for each step of
  // the way to those that need it.
  EXPECT_EQ(Content::CheckAll(),
            std::vector<std::string>{"Prefabs/Wheel.json: Wheel: unknown member 'tga'; did you mean 'tag'?\n"
                                     "  needed by Prefabs/Cart.json: Cart\n"
                                     "  needed by Prefabs/BigCart.json"});
}

TEST_F(ContentFaults, KeepARecordFromBeingLoadedHoweverOftenItIsAskedFor) {
  // A sound record, but of another type, so the first case below cannot extend it.
  Write("Clip.json", R"({ "type": "AnimationClip", "length": 2 })");
  struct Case {
    std::string text, message;
  };
  for (
      const auto& [text, message] : std::vector<Case>{
          {R"({ "type": "AnimationController", "extends": "Clip" })",
           "Broken.json: extends: 'Clip' is no AnimationController"},
          {R"({ "type": "AnimationController", "layers": [ { "states": [ { "name": "Idle" } ], "transitions": [ { "from": "Idle", "to": "Idel" } ] } ] })",
           "Broken: no state 'Idel'; did you mean 'Idle'?"},
      }) {
    Content::SetFolder(folder.path);
    Write("Broken.json", text);
    // The second round must give the same message as the first. A record that was kept after
    // failing half way would be handed out here as if it were whole, and found would stay
    // 'nothing'.
    for (int time = 0; time < 2; time++) {
      std::string found = "nothing";
      try {
        Content::Find(AnimationController::StaticType(), "Broken");
      } catch (const std::exception& error) {
        found = error.what();
      }
      EXPECT_EQ(found, message);
    }
  }
}

TEST_F(ContentFaults, ReferencesMeanTheNearestObjectAndTheCountedComponent) {
  // The tank gets this gun twice, so it holds two objects named Barrel. '#Barrel' is right only if
  // each hinge finds the one below its own gun; taking the first in the file would join the second
  // gun to the barrel of the first.
  const std::string gun = R"({ "name": "Gun", "components": [ { "type": "HingeJoint", "connectedBody": "#Barrel" } ],
                               "children": [ { "name": "Barrel", "components": [ { "type": "Body" } ] } ] })";
  Write("Prefabs/Tank.json", R"({ "name": "Tank", "children": [)" + gun + "," + gun + R"(], "components": [
    { "type": "BoxCollider" }, { "type": "BoxCollider" }, { "type": "EnemyWeaponController", "detendCollider": "#:2" } ] })");
  Content::SetFolder(folder.path);
  auto& tank = dynamic_cast<SceneObject&>(*Content::Find(SceneObject::StaticType(), "Tank"));
  for (const Ref<Transform>& each : tank.transform.Children())
    EXPECT_EQ(each->Get<HingeJoint>()->ConnectedBody(), each->Child(0)->Get<Body>());
  // '#:2' names no object and so means the one it is written in. The count starts at 1, which
  // makes it the second box of the tank, at(1) here.
  EXPECT_EQ(tank.Get<EnemyWeaponController>()->detendCollider.Id(), tank.GetAll<BoxCollider>().at(1).Id());
}

TEST_F(ContentFaults, AddingAColliderAndChangingOneCannotBeConfused) {
  Write("Prefabs/Shot.json", R"({ "name": "Shot", "components": [ { "type": "BoxCollider" },
                                    { "type": "BoxCollider", "as": "Blast" } ] })");
  // Loads a Bomb that extends Shot with the given members and puts the outcome into a short text.
  // Each box gives one sign in its order, '1' if its friction is 1 and '-' if not, so '-1' means
  // two boxes of which the second was changed. A ContentError gives a piece of its message
  // instead.
  auto frictions = [&](const std::string& members) -> std::string {
    Content::SetFolder(folder.path);
    Write("Prefabs/Bomb.json", R"({ "name": "Bomb", "extends": "Shot", )" + members + "}");
    try {
      std::string found;
      for (auto box :
           dynamic_cast<SceneObject&>(*Content::Find(SceneObject::StaticType(), "Bomb")).GetAll<BoxCollider>())
        found += box->Friction() == 1 ? "1" : "-";
      return found;
    } catch (const ContentError& error) {
      // Skips 'Prefabs/Bomb.json: ', which has 19 characters, and keeps the next 35. That is why
      // two of the messages expected below break off early.
      return std::string(error.what()).substr(19, 35);
    }
  };
  // The class name in 'changes' reaches the box without a name, and 'Blast' the one that was given
  // it by 'as'. A further box next to inherited ones needs a new name of its own: with none, or
  // with one already taken, loading fails.
  for (const auto& [members, outcome] : std::vector<std::pair<std::string, std::string>>{
           {R"("components": [ { "changes": "BoxCollider", "friction": 1 } ])", "1-"},
           {R"("components": [ { "changes": "Blast", "friction": 1 } ])", "-1"},
           {R"("components": [ { "type": "BoxCollider", "as": "Fuse", "friction": 1 } ])", "--1"},
           {R"("without": ["Blast"])", "-"},
           {R"("components": [ { "type": "BoxCollider" } ])", "Bomb: it inherits a BoxCollider: wr"},
           {R"("components": [ { "changes": "Blost" } ])", "Bomb: there is no 'Blost' to change"},
           {R"("components": [ { "type": "BoxCollider", "as": "Blast" } ])", "Bomb.BoxCollider: 'Blast' is there "}})
    EXPECT_EQ(frictions(members), outcome) << members;
}

TEST_F(ContentFaults, AFieldNamedTypeIsSetByAChange) {
  // The first entry adds the component and the second changes it. Next to 'changes', 'type' no
  // longer picks a class but is read as an ordinary field.
  Write("Prefabs/Cart.json", R"({ "name": "Cart", "components": [ { "type": "TypedCart" },
                                                                  { "changes": "TypedCart", "type": "heavy" } ] })");
  auto& cart = dynamic_cast<SceneObject&>(*Content::Find(SceneObject::StaticType(), "Cart"));
  EXPECT_EQ(cart.Get<TypedCart>()->type, "heavy");
}

TEST_F(ContentFaults, WrongNamesAreFoundInTemplatesAndLoggedInPlay) {
  // Belongs to the last line of this test, where HasTag is asked for an unknown tag: it answers
  // false and logs this message instead of throwing.
  ExpectError("no tag 'Projectil'; did you mean 'Projectile'?");
  // The list is empty, so the tags suggested below do not come from this file.
  Write("Tags.json", "[]");
  // An empty file is enough to make 'Boom' a known sound, which takes its name from the folder.
  Write("Sounds/Boom/1.ogg", "");
  Write("Prefabs/Cart.json", R"({ "name": "Cart", "tag": "Graund",
                                  "components": [
                                    { "type": "NoisyCart", "sounds": ["Boom", "", "Bom"],
                                      "honk": { "type": "AnimationClip", "events": [ { "call": "Clik" } ] } } ] })");
  std::vector<std::string> faults;
  // The template loads in spite of its wrong names: tags, sounds and calls are looked at by
  // CheckNames, which adds to the list and goes on. The empty sound at index 1 is no fault.
  CheckNames(*Content::LoadTemplate("Cart"), "Cart.json", faults);
  EXPECT_EQ(faults, (std::vector<std::string>{
                        "Cart.json: Cart.tag: no tag 'Graund'; did you mean 'Ground'?",
                        "Cart.json: Cart.NoisyCart.sounds[2]: no sound 'Bom'; did you mean 'Boom'?",
                        "Cart.json: Cart.NoisyCart.honk.events[0].call: no operation 'Clik'; did you mean 'Click'?"}));
  EXPECT_FALSE(Content::LoadTemplate("Cart")->HasTag("Projectil"));
}
}  // namespace
