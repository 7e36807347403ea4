#pragma once

#include <QString>
#include <QUrlQuery>
#include <QVariantMap>

/// Where the user is: a path, its query, and an object that only this run of the program knows.
struct Location {
    QString path;
    QUrlQuery query;
    QVariant attached = {};

    static Location parse(const QString &text);
    QString text() const;
};
