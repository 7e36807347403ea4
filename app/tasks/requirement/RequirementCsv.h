#pragma once

class LanguageController;
class QByteArray;
class QString;
struct Requirement;

/// A table for spreadsheet programs.
QByteArray requirementCsv(const Requirement &requirement, const LanguageController &language);
/// Tells what it is about and when it was made.
QString requirementFileName(const Requirement &requirement, const LanguageController &language);
