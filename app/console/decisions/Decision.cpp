/*
 * Gives decisions that several queues share the same label, symbol and look, and leaves the rest
 * as the caller has filled it in.
 */
#include "Decision.h"

// Works on a copy; a label, symbol or look that was set before is overwritten.
static Decision withButton(Decision decision, const QString &label, const QString &symbol, DecisionLook look)
{
    decision.label = label;
    decision.symbol = symbol;
    decision.look = look;
    return decision;
}

Decision approving(Decision decision)
{
    return withButton(decision, "adminApprove", "check_circle", DecisionLook::main);
}

Decision rejecting(Decision decision) { return withButton(decision, "adminReject", "cancel", DecisionLook::usual); }

Decision takingDown(Decision decision)
{
    return withButton(decision, "adminTakeDown", "archive", DecisionLook::severe);
}

Decision deleting(Decision decision) { return withButton(decision, "commonDelete", "delete", DecisionLook::severe); }
