#pragma once

#include "tasks/requirement/Requirement.h"

class LanguageController;

/// What the user wants to have of it: everything, what is missing, or what the tasks take in all.
ENUMERATION(RequirementCopy, full, shortage, required)

QString requirementText(const Requirement &requirement, RequirementCopy copy, const LanguageController &language);
