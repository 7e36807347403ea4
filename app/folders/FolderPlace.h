#pragma once

#include "components/pages/PageObject.h"
#include "store/folders/FolderIndex.h"

#include <QCoro/QCoroTask>

/// A place among the folders of the library, for a view that shows it or leads to another one. It follows every change
/// of the folders; one that is gone gives way to the library itself, whose id is empty.
class FolderPlace : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString folderId READ folderId WRITE setFolderId NOTIFY changed)
    /// Folders that are no answer, nor is what lies in them.
    Q_PROPERTY(QStringList excludedIds READ excludedIds WRITE setExcludedIds NOTIFY changed)

    /// False until the folders are known.
    Q_PROPERTY(bool isLoaded READ isLoaded NOTIFY changed)
    /// From the library itself down to the folder, each {id, name}.
    Q_PROPERTY(QVariantList path READ path NOTIFY changed)
    /// In words: "Pets / Cats", or the name of the library.
    Q_PROPERTY(QString pathText READ pathText NOTIFY changed)
    /// The folders in it, each {id, name, documentCount, folderCount, isExcluded}.
    Q_PROPERTY(QVariantList folders READ folders NOTIFY changed)
    Q_PROPERTY(bool isExcluded READ isExcluded NOTIFY changed)
    Q_PROPERTY(bool canAddFolder READ canAddFolder NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    QString folderId() const { return m_folderId; }
    void setFolderId(const QString &id);
    const QStringList &excludedIds() const { return m_excludedIds; }
    void setExcludedIds(const QStringList &ids);

    bool isLoaded() const { return m_isLoaded; }
    QVariantList path() const;
    QString pathText() const;
    QVariantList folders() const;
    bool isExcluded() const { return isExcluded(m_folderId); }
    bool canAddFolder() const { return m_isLoaded && !isExcluded() && m_tree.canAddTo(m_folderId); }

    /// Lets the user make a folder here, and goes there.
    Q_INVOKABLE void addFolder();

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> load();
    [[nodiscard]] QCoro::Task<> makeFolder();
    bool isExcluded(const QString &id) const;

    FolderIndex m_tree;
    QString m_folderId;
    QStringList m_excludedIds;
    bool m_isLoaded = false;
};
