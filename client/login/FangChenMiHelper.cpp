#include "client/login/FangChenMiHelper.h"

Ref<FangChenMiHelper> FangChenMiHelper::instance;

void FangChenMiHelper::OnCreate() { instance = this; }
void FangChenMiHelper::OnDestroy() {}
void FangChenMiHelper::SetAge(int age) { this->age = age; }
