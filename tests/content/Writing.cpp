/*
 * Builds a small tree of objects, writes it to a template file in the stage's folder, loads it
 * again and compares the two. Place, sprite and references have to survive the way through the
 * file, also the reference to another template. At the end a reference that leads to neither is
 * refused.
 */
#include "runtime/content/TemplateFile.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "runtime/storage/SaveFile.h"
#include "tests/graphics/Stage.h"

namespace WritingTests {
class Course : public Component {
 public:
  Ref<Collider> goal;
  Ref<SceneObject> flag;
  FIELDS(Course, Component, goal, flag)
};

using TemplateFiles = Stage;

TEST_F(TemplateFiles, GiveBackTheTreeThatWasWritten) {
  Write("Prefabs/Flag.json", R"({ "name": "Flag" })");
  Course& course = SceneObject::Create("Level").Add<Course>();
  SceneObject& block = Show("Red", {3, 0.1f}, 7).object;
  block.transform.SetParent(course.transform);
  block.Add<Body>().SetKind(BodyKind::Kinematic);
  block.Add<CircleCollider>();
  course.goal = block.Add<CircleCollider>();
  course.flag = Content::LoadTemplate("Flag");
  WriteTemplateFile(course.object, Folder() / "Prefabs/Level.json");

  Ref<SceneObject> read = Content::LoadTemplate("Level");
  Ref<Transform> red = read->transform.Find("Red");
  EXPECT_EQ(red->LocalPosition(), (Vector3{3, 0.1f}));
  EXPECT_EQ(red->Get<SpriteRenderer>()->sprite, Content::Load<Sprite>("Red"));
  // The block has two circle colliders, so index 1 shows that a reference keeps to the right one
  // of the same type.
  EXPECT_EQ(read->Get<Course>()->goal, red->GetAll<Collider>().at(1));
  EXPECT_EQ(read->Get<Course>()->flag, course.flag);
  // The closing brace right after the kind shows that no other field of the body is written.
  EXPECT_TRUE(SaveFile::Read(Folder() / "Prefabs/Level.json")->find(R"({"type":"Body","kind":"Kinematic"})") !=
              std::string::npos);

  course.flag = camera->object;
  EXPECT_THROW(WriteTemplateFile(course.object, Folder() / "Prefabs/Level.json"), ContentError);
}
}  // namespace WritingTests
