/*
 * Loads the bones before it makes a node, so a failed load leaves no empty node below the parent.
 */
#include "client/ui/figures/Armature.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "engine/figure/Figure.h"

Ref<Figure> Armature::Build(const std::string& folder, const std::string& name, const Ref<Node>& parent) {
    constexpr int FigureLayer = 5;
    std::string path = folder + "/" + name;
    Ref<FigureData> bones = Cast<FigureData>(ResourceManager::instance->StartLoadResource(path + "_ske"));
    if (!bones) {
        Log::Error("no res :" + path);
        return nullptr;
    }
    Ref<Figure> figure = Node::Make(name, parent)->Add<Figure>();
    figure->Data(bones);
    // Only missing bones end the build, so the figure is returned whatever comes of the picture.
    figure->picture = Cast<Picture>(ResourceManager::instance->StartLoadResource(path + "_tex"));
    Tools::ChangeMaskLayer(figure->GetNode(), FigureLayer);
    return figure;
}
