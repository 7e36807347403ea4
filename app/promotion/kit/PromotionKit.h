#pragma once

#include "components/pages/PageObject.h"
#include "promotion/pictures/PromotionPattern.h"
#include "promotion/pictures/PromotionPictures.h"
#include "promotion/post/PromoCopy.h"

/// All that one needs to show a work elsewhere: three pictures and a text.
class PromotionKit : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Artwork artwork MEMBER m_artwork NOTIFY changed REQUIRED)
    /// A PatternOrigin.
    Q_PROPERTY(QVariant origin MEMBER m_origin REQUIRED)

    Q_PROPERTY(BlueprintExportSettings sheet MEMBER m_sheet NOTIFY changed)
    /// The cover, the pattern sheet and the mirrored one. They are null until they are there.
    Q_PROPERTY(QVariantList pictures READ pictures NOTIFY changed)
    Q_PROPERTY(bool hasPictures READ hasPictures NOTIFY changed)
    Q_PROPERTY(PageAction *drawing MEMBER drawing CONSTANT)
    /// Its subjects are the places of the pictures.
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

    /// What to post with them.
    Q_PROPERTY(PromoCopy copy READ copy NOTIFY copyChanged)
    Q_PROPERTY(bool isWriting READ isWriting NOTIFY copyChanged)
    Q_PROPERTY(bool hasCopy READ hasCopy NOTIFY copyChanged)
    /// Without a picture, the AI has nothing to write about.
    Q_PROPERTY(bool isForAi READ isForAi NOTIFY changed)
    /// What the AI takes for a text, in credits.
    Q_PROPERTY(int writingCost READ writingCost CONSTANT)

public:
    using PageObject::PageObject;

    void componentComplete() override;

    QVariantList pictures() const;
    bool hasPictures() const { return !m_pictures.isEmpty(); }
    PromoCopy copy() const;
    bool isWriting() const;
    bool hasCopy() const;
    bool isForAi() const { return !m_artwork.previewUrl.value_or(QString()).isEmpty(); }
    static int writingCost() { return 2; }

    PageAction *const drawing = new PageAction(this, PageAction::ByPage);
    Q_INVOKABLE void draw();
    /// Takes what the sheets tell of their maker, which then holds for all sheets.
    Q_INVOKABLE void changeWatermark(const QJsonObject &settings);

    PageAction *const saving = new PageAction(this);
    Q_INVOKABLE void save(int picture);
    /// Into one folder, and tells which of them are there.
    Q_INVOKABLE void saveAll();

    /// For credits, if the user wants to pay them.
    Q_INVOKABLE void rewrite();

signals:
    void changed();
    void copyChanged();

private:
    [[nodiscard]] QCoro::Task<QList<PromotionPicture>> makePictures();
    void take(const QList<PromotionPicture> &pictures);
    [[nodiscard]] QCoro::Task<> savePictures();

    Artwork m_artwork;
    QVariant m_origin;
    BlueprintExportSettings m_sheet;
    std::optional<ExportSource> m_source;
    QList<PromotionPicture> m_pictures;
    PageAction *const m_asking = new PageAction(this);
};
