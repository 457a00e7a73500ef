/*
 * Holds small trials that share no state: an object for scripts to call, and components that act
 * on their own node or on the references set in them, either once at the start or in every frame.
 */
#include "client/legacy/TestComponents.h"

#include "client/ui/figures/AnimationFactory.h"
#include "engine/figure/MeshView.h"
#include "engine/scene/Input.h"

// Made at the first call; later calls return the same object.
Ref<TestInstance> TestInstance::instance() {
    static Ref<TestInstance> made = New<TestInstance>();
    return made;
}

void TestInstance::CallData() { Log::Info("sasdas"); }

void TestCs::OnStart() { sp->SpriteName("duishouxinxitiao"); }

void TestPosition::OnFrame() {
    if (!Input::PointerPressed()) return;
    Vector3 touched = Screen::ToWorld(Input::Pointer());
    // A touch that misses leaves both the last point and the node as they were.
    if (!ClipPanel::HitTest(touched)) return;
    hitPoint = touched;
    goObjWorld->WorldPosition(hitPoint);
}

void TestMeshEditer::OnFrame() {
    // Written in every frame, so the vertex returns to `pos` after other changes. An index outside
    // the mesh does nothing.
    if (index >= 0 && index < mesh->vertices->Count()) mesh->vertices->At(index) = pos;
}

void Animation2DTest::OnFrame() {
    render->SetPicture(animations->At(Random::Int(0, std::min(4, animations->Count()))));
    // Maps a whole number to a place from -4 upwards in steps of 0.08: 25 gives -2.
    auto place = [] { return Random::Int(0, 100) / 100.0f * 8 - 4; };
    float x = place();
    GetNode()->Position({x, place(), 0});
}

void TestAnimation::OnStart() {
    for (int type = 1; type <= 5; ++type) AnimationFactory::GetMonsterAnimationModel(type);
}
