#pragma once

#include <QCoro/QCoroTask>

/// For a task that nobody waits for: its failure is logged, which would otherwise vanish with it.
void runAlone(QCoro::Task<> task);
