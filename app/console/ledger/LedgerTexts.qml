pragma Singleton
import QtQuick
import Tessellane.Components

// What the ledger of all users calls the scenes in it. Users read something else in theirs.
QtObject {
    readonly property var starts: [["task:", "adminLedgerDailyTask"], ["invite_", "adminLedgerInvite"],
                                   ["creator_", "adminLedgerCreator"]]
    readonly property var keys: ({
        register_bonus: "adminLedgerRegister", checkin: "adminLedgerCheckin", task: "adminLedgerTask",
        artwork_download_revenue: "adminLedgerDownloadRevenue", download_revenue: "adminLedgerDownloadRevenue",
        artwork_download: "adminLedgerDownload", community_download: "adminLedgerDownload",
        blueprint_export: "adminLedgerExport", chart_extract: "adminLedgerExtract", vision_analyze: "adminLedgerVision",
        text_ai_chat: "adminLedgerChat", voziruro_generate: "adminLedgerGenerate",
        voziruro_text_small: "adminLedgerFromText", voziruro_text_medium: "adminLedgerFromText",
        voziruro_text_large: "adminLedgerFromText", voziruro_ai_text: "adminLedgerFromText",
        voziruro_image_small: "adminLedgerFromPicture", voziruro_image_medium: "adminLedgerFromPicture",
        voziruro_image_large: "adminLedgerFromPicture", voziruro_ai_image: "adminLedgerFromPicture",
        voziruro_edit: "adminLedgerEdit", voziruro_inpaint: "adminLedgerInpaint",
        voziruro_enhance: "adminLedgerEnhance",
        motif_atlas_use: "adminLedgerMotif", member_download_subsidy: "adminLedgerSubsidy",
        artwork_tip: "adminLedgerTip", tip_revenue: "adminLedgerTipRevenue", admin_grant: "adminLedgerGrant",
        refund: "adminLedgerRefund"
    })

    function sceneText(scene: string): string {
        const key = starts.find(([start]) => scene.startsWith(start))?.[1] ?? keys[scene]
        return key ? Texts.translate(key) : scene
    }
}
