import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import type { CustomerUpdateInput, SmsMarketingConsentStateEnum } from '@/records/loyalty/schema.generated';
import type { StyleQuizAnswers } from '@/reports/attributes/styleQuiz';
import {
  currentCustomerQuery,
  customerUpdateMutation,
  mergeRequestMutation,
  quarterlyDiscountQuery,
  specialFeaturesQuery,
} from './customer.documents';

/** Requests for the member's own record. */
export const CustomerMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class Customer extends Parent {
    async getCurrentCustomer() {
      const answer = await this.authGraphQLRequest(currentCustomerQuery);
      return { data: answer?.currentCustomer, query: currentCustomerQuery };
    }

    /** Gives the whole answer, in which the data lies two levels deep. */
    async getQuarterlyDiscount() {
      const data = await this.authGraphQLRequest(quarterlyDiscountQuery);
      return { data, query: quarterlyDiscountQuery };
    }

    /** Gives the whole answer too. */
    async getSpecialFeatures() {
      const data = await this.authGraphQLRequest(specialFeaturesQuery);
      return { data, query: specialFeaturesQuery };
    }

    updateCustomer(input: CustomerUpdateInput) {
      return this.authGraphQLMutationRequest(customerUpdateMutation, { input });
    }

    updateCustomerBirthday(birthdate: string) {
      return this.updateCustomer({ birthdate });
    }

    /** Saves the answers of the style quiz. Completing it makes the customer a member. */
    updateCustomerPreferences(answers: StyleQuizAnswers, preferenceQuizzCompleted: boolean) {
      return this.updateCustomer({
        clothingLines: answers.clothingLines,
        interests: answers.interests,
        preferredApparelSize: answers.topSize,
        preferredBrands: answers.brands,
        preferredCategories: answers.categories,
        preferredPantsSize: answers.bottomSize,
        preferredShoesSize: answers.shoesSize,
        vendors: answers.vendors,
        preferenceQuizzCompleted,
        loyaltyProgramEnrolled: true,
      });
    }

    updateCustomerSmsContact(
      phoneNumber: string | null,
      smsMarketingConsentState?: SmsMarketingConsentStateEnum,
    ) {
      return this.updateCustomer({ phoneNumber, smsMarketingConsentState });
    }

    updateFavoriteBrands(preferredBrands: readonly string[]) {
      return this.updateCustomer({ preferredBrands });
    }

    /** Asks to merge the points of the customer's other account into this one. */
    requestAccountLink(secondaryEmail: string) {
      return this.authGraphQLMutationRequest(mergeRequestMutation, { input: { secondaryEmail } });
    }
  };
