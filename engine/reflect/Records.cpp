#include "engine/reflect/Records.h"

void WriteKeys(const Object& request, const Ref<Json>& json) {
    std::vector<const TypeTable*> classes;
    for (const Type* type = &request.GetType(); type && type->Table(); type = type->Base())
        classes.push_back(type->Table());
    for (auto table = classes.rbegin(); table != classes.rend(); ++table)
        if ((*table)->writeKeys) (*table)->writeKeys(request, *json);
}
