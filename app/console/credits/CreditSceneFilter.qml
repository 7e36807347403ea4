import QtQuick
import Tessellane.Components
import Tessellane.People

// Lets administrators see only the credits that one scene has brought or cost.
FoldedPart {
    id: filter

    property string scene
    required property CreditTexts texts
    readonly property var scenes: [
        "community_download", "blueprint_export", "register_bonus", "checkin", "task", "invite_bonus", "admin_grant",
        "download_revenue", "member_download_subsidy", "voziruro_text_small", "voziruro_text_medium",
        "voziruro_text_large", "voziruro_image_small", "voziruro_image_medium", "voziruro_image_large", "chart_extract",
        "motif_atlas_use", "vision_analyze", "text_ai_chat", "creator_like", "creator_favorite", "creator_use",
        "creator_incentive", "artwork_tip", "tip_revenue"
    ]
    // Users read one name for the first two, and another one for the last.
    readonly property var ownKeys: ({creator_like: "adminCreditSceneLiked", creator_favorite: "adminCreditSceneSaved",
                                     task: "creditSceneTask"})

    signal chosen(scene: string)

    function nameOf(scene: string): string {
        return Texts.translate(scene ? ownKeys[scene] ?? texts.sceneKey(scene) : "adminFilterAllTypes")
    }

    text: nameOf(scene)

    ChoiceChips {
        width: parent.width
        options: ["", ...filter.scenes].map(scene => ({value: scene, label: filter.nameOf(scene)}))
        current: filter.scene
        onChosen: scene => {
            const reason = Window.activeFocusItem?.focusReason ?? Qt.OtherFocusReason
            filter.nextItemInFocusChain().forceActiveFocus(reason) // the button that folds them
            filter.isOpen = false
            filter.chosen(scene === filter.scene ? "" : scene) // the chosen one leads back to all
        }
    }
}
