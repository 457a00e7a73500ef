/*
 * Each figure comes from `Make`, which creates the node from a path and sees that it has an
 * `AnimationCode`; the public methods add the path, a picture or the placing. All of them return
 * null when no node could be made.
 */
#include "client/ui/figures/AnimationFactory.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "client/ui/figures/AnimationCode.h"

namespace {
Ref<Node> Make(const std::string& path, const Ref<Node>& parent = nullptr, const Vector3& position = {},
               const Vector3& scale = {1, 1, 1}) {
    Ref<Node> model = Tools::CreateGameObject(path, parent, position, scale);
    if (!model) return nullptr;
    // Keeps the component that a model may already bring, so that no second one is added.
    model->GetOrAdd<AnimationCode>();
    return model;
}

std::string MonsterPath(int type) { return "Model/monster" + std::to_string(type); }
}

Ref<Node> AnimationFactory::GetAnimationModel(std::string path, std::string material) {
    Ref<Node> model = Make(path);
    if (!model) return nullptr;
    // A model without a `Figure` is returned as it is, and the picture is not loaded.
    if (Ref<Figure> figure = model->GetFirstBelow<Figure>())
        figure->picture = Cast<Picture>(ResourceManager::instance->StartLoadResource(material));
    return model;
}

Ref<Node> AnimationFactory::GetMonsterAnimationModel(int type) { return Make(MonsterPath(type)); }
// Roles share the monsters' models: a `roleId` of 3 loads `Model/monster3`.
Ref<Node> AnimationFactory::GetRoleAnimationModel(int roleId) { return Make(MonsterPath(roleId)); }

Ref<Node> AnimationFactory::CreateMonster(int type, Ref<Node> parent, Vector3 scale, Vector3 position) {
    Ref<Node> model = Make(MonsterPath(type), parent, position, scale);
    if (!model) return nullptr;
    // `parent` must not be null here, though `Make` itself can do without one.
    model->Layer(parent->Layer());
    for (int i = 0; i < model->ChildCount(); ++i) model->Child(i)->Layer(parent->Layer());
    model->Angles({0, 180, 0});
    return model;
}
