#pragma once

#include "components/pages/PageObject.h"
#include "core/record/Record.h"
#include "core/sharing/LoadedValue.h"

/// What the server wants to have said about the program. Empty texts leave it to the program.
struct AboutInfo {
    Q_GADGET
    FIELD(QString, intro)
    FIELD(QString, contactEmail)

    bool operator==(const AboutInfo &) const = default;
};

/// Where to write to, with a letter that tells which program it is about.
QString supportLetter(const QString &address, const QString &version);

class AboutProgram : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// An AboutInfo.
    Q_PROPERTY(LoadedValue *info READ info CONSTANT)
    Q_PROPERTY(QString version READ version CONSTANT)

public:
    using PageObject::PageObject;

    LoadedValue *info() { return &m_info; }
    static QString version();

    Q_INVOKABLE static QString letterTo(const QString &address) { return supportLetter(address, version()); }

private:
    [[nodiscard]] QCoro::Task<AboutInfo> fetchInfo();

    LoadedValue m_info{[this] { return fetchInfo(); }};
};
