#pragma once

#include <QJsonArray>
#include <QJsonObject>

namespace standin {

/// What the server makes of a project that somebody sends.
struct Project {
    QByteArray file;
    QByteArray picture;
    /// Size and colours, as they stand in the summary of the work.
    QJsonObject facts;
};

/// Takes the project itself, or one that lies under "data".
Project readProject(const QJsonObject &json);

/// A pattern of colours, one letter a cell, each drawn as so many cells in both directions.
QJsonObject drawProject(const QString &name, const QStringList &rows, int scale);

} // namespace standin
