#pragma once

#include "standin/people/People.h"

namespace standin {

/// Palettes that people share. The first one has three colours and nobody knows who made it.
class Palettes {
public:
    Palettes(PathServer &server, Accounts &accounts, const People &people);

    /// How far the moderators are.
    enum Stage { toReview, manualReview, reviewed };

    struct Palette {
        qint64 id = 0;
        /// The uuid of its author.
        QString owner;
        QString name;
        QString description;
        /// From codes to values such as "#B5482A".
        QList<std::pair<QString, QString>> colors;
        bool isShared = true;
        /// Who likes it, by uuids.
        QSet<QString> likes;
        int views = 0;
        int imports = 0;
        int reviewStage = reviewed;
        QString reviewRemark = {};
        bool isTakenDown = false;
        bool isRecommended = false;

        /// Whether all others see it.
        bool isPublic() const { return isShared && !isTakenDown; }
    };

    /// The latest first.
    QList<Palette> palettes;
    Palette &add(const Account &owner, const QString &name, const QStringList &colors, const QString &description = {});
    void addSamples(const Account &owner);
    Palette &find(qint64 id);
    QJsonObject summaryFor(const Palette &palette, const Account *viewer) const;
    QJsonObject detailFor(const Palette &palette, const Account *viewer) const;

    /// Whether somebody looks at a palette before it comes back to the others.
    bool reviews = false;

private:
    void answerLists(PathServer &server);
    void answerChanges(PathServer &server);
    Palette &findOwn(const Request &request);

    Accounts &m_accounts;
    const People &m_people;
};

} // namespace standin
