#pragma once

#include "components/pages/PageAction.h"
#include "core/sharing/UsesSharedObjects.h"

/// What a page or another view makes for itself in QML: its state, and what it does for the user.
///
///     class AlbumRemoval : public PageObject {
///         Q_OBJECT
///         QML_ELEMENT
///         Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)
///     public:
///         PageAction *const removing = new PageAction(this);
///         Q_INVOKABLE void remove(const AlbumSummary &album)
///         {
///             removing->run([=, this] { return shared<Albums>().remove(album.id); }, [this] { emit removed(); });
///         }
///
/// `AlbumRemoval { id: removal }` with `FilledButton { loading: removal.removing.running }` shows it.
class PageObject : public QObject, public UsesSharedObjects {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ANONYMOUS

public:
    using QObject::QObject;

protected:
    /// Shows a text for a moment; see Layers::showToast for the options.
    void tell(const QString &textKey, const QVariantMap &parameters = {}, const QVariantMap &options = {}) const;
    /// Makes its page ask before it closes with something unsaved. The function returns the key of the text that tells
    /// what would be lost, or nothing.
    void askBeforeLosing(const std::function<QString()> &lossKey);

private:
    [[nodiscard]] QCoro::Task<bool> mayLose(QString lossKey) const;
};
