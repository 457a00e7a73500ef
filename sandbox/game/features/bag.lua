-- Assist heroes.

message(1113, {id = -1, task = zeros("a b c"), zuzhanHeros = {}})
