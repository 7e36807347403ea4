/*
 * Chooses the texts for an entry in the history of credits. Titles, scenes and kinds come out as
 * keys, which are still to be translated, while the age is a finished text in the current
 * language. A title goes by the scene of the entry and falls back on its type when there is none.
 */
#include "CreditTexts.h"

#include "components/texts/LanguageController.h"

QString CreditTexts::sceneKey(const QString &scene)
{
    // Built once, at the first call. Several scenes may share one key, as those of suggestions do.
    static const QHash<QString, QString> keys{
        {"voziruro_text_small", "creditSceneTextSmall"},
        {"voziruro_text_medium", "creditSceneTextMedium"},
        {"voziruro_text_large", "creditSceneTextLarge"},
        {"voziruro_image_small", "creditSceneImageSmall"},
        {"voziruro_image_medium", "creditSceneImageMedium"},
        {"voziruro_image_large", "creditSceneImageLarge"},
        {"vision_analyze", "creditSceneVisionAnalyze"},
        {"text_ai_chat", "creditSceneTextAiChat"},
        {"community_download", "creditSceneCommunityDownload"},
        {"blueprint_export", "creditSceneBlueprintExport"},
        {"chart_extract", "creditSceneChartExtract"},
        {"motif_atlas_use", "creditSceneMaterialCenterUse"},
        {"checkin", "creditSceneCheckin"},
        {"register_bonus", "creditSceneRegisterBonus"},
        {"admin_grant", "creditSceneAdminGrant"},
        {"download_revenue", "creditSceneDownloadRevenue"},
        {"member_download_subsidy", "creditSceneMemberDownloadSubsidy"},
        {"creator_incentive", "creditSceneCreatorIncentive"},
        {"creator_use", "creditSceneCreatorUse"},
        {"artwork_tip", "creditSceneArtworkTip"},
        {"tip_revenue", "creditSceneTipRevenue"},
        {"suggestion_submit", "creditSceneSuggestionReward"},
        {"suggestion_adopt", "creditSceneSuggestionReward"},
        {"suggestion_ship", "creditSceneSuggestionReward"},
        {"suggestion_voter", "creditSceneSuggestionReward"},
        {"suggestion_reject", "creditSceneSuggestionReward"},
    };
    // These scenes carry a changing part after the prefix, so they are recognised by the prefix
    // and never reach the table.
    if (scene.startsWith("task:"))
        return "creditSceneTask";
    if (scene.startsWith("invite_"))
        return "creditSceneInvite";
    // The table goes first: "creator_use" has a text of its own, while a creator scene that is not
    // listed gets the common one for rewards. Any other unknown scene still gets a text, that for
    // the rest.
    return keys.value(scene, scene.startsWith("creator_") ? "creditSceneCreatorReward" : "creditSceneOther");
}

QString CreditTexts::titleKey(const CreditTransaction &transaction)
{
    if (!transaction.scene.isEmpty())
        return sceneKey(transaction.scene);
    // Only consumption is told apart here. Every other type reads as a grant.
    return transaction.type == CreditTransactionType::consume ? "creditTransactionConsume" : "creditTransactionGrant";
}

QString CreditTexts::kindKey(const CreditTransaction &transaction)
{
    static const QHash<CreditKind, QString> keys{{CreditKind::gift, "creditKindGift"},
                                                 {CreditKind::earned, "creditKindEarned"},
                                                 {CreditKind::paid, "creditKindPaid"},
                                                 {CreditKind::temporary, "creditKindTemporary"},
                                                 {CreditKind::revenue, "creditKindRevenue"}};
    // An entry without a kind gives an empty key. So does a kind that the table lacks, as looking
    // it up in a constant hash adds nothing.
    return transaction.kind ? keys[*transaction.kind] : QString();
}

QString CreditTexts::age(const CreditTransaction &transaction) const
{
    const QString text = transaction.createdAt.value_or(QString());
    const std::optional<QDateTime> time = parseDateTime(text);
    const LanguageController &language = shared<LanguageController>();
    // A time that cannot be read is shown as it came, rather than hidden. The full time goes along
    // with the age, both in the words of the current language.
    return time ? language.ageText(*time, 7, language.timeText(*time)) : text;
}
