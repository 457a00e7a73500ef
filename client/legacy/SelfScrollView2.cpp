/*
 * Stacks rows of differing heights from the top down. AddChild only stores entries; Init makes all
 * the rows, so it is called once, after the last AddChild.
 */
#include "client/legacy/SelfScrollView2.h"

#include "client/prelude.h"
#include "engine/assets/Template.h"
#include "engine/ui/ScrollView.h"

void SelfScrollView2::OnCreate() {
    panel = GetNode()->Get<ClipPanel>();
    scrollView = GetNode()->Get<ScrollView>();
    if (!dragObject) dragObject = Node::Make("dragObject", GetNode());
    dragObject->Position({-panel->Width() / 2, panel->Height() / 2});
}

void SelfScrollView2::AddChild(Ref<Template> original, Value data) {
    Ref<SelfScrollViewVo> entry = New<SelfScrollViewVo>();
    entry->barObj = original;
    entry->data = data;
    entry->widget = original->Original()->Get<Widget>();
    datas->Add(entry);
}

void SelfScrollView2::Init() {
    float place = 0;
    for (const Ref<SelfScrollViewVo>& entry : *datas) {
        auto height = static_cast<float>(entry->widget->Height());
        // Rows are placed by their middle: heights of 100 and 60 stand at -50 and -130.
        entry->barObj->Instantiate(dragObject, {0, place - height / 2});
        place -= height;
    }
}
