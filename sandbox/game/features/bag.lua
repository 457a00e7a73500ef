-- Artifacts and assist heroes.

message(1095, {shenqis = {}}, merged("shenqis", "a"))

message(1096, {id = -1, tasks = {}})

message(1103, {nowUseId = 0, shenqis = filled(3, function(form)
    return {a = form, b = 1, c = ATTRIBUTE.life, d = 1, e = ATTRIBUTE.attack, f = 1, g = ATTRIBUTE.armour, h = 1,
            i = ATTRIBUTE.ward, j = 1, k = 0}
end)})

message(1113, {id = -1, task = zeros("a b c"), zuzhanHeros = {}})
